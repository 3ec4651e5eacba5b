import { useQuery } from '@tanstack/react-query'
import { bookingService } from '@/data/services/bookingService'

/** The services of one motorcycle. A visit to the workshop adds one, so it is asked anew whenever a page opens. */
export const useMotorServiceHistory = ({ engineNumber = '' }: { engineNumber?: string }) =>
  useQuery({
    queryKey: ['motorServiceHistory', engineNumber],
    queryFn: () => bookingService.getMotorServiceHistory({ engine_number: engineNumber }),
    enabled: engineNumber !== '',
    refetchOnMount: 'always',
  })
