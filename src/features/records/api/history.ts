import { useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'

/** The services of one motorcycle. A visit to the workshop adds one, so it is asked anew whenever a page opens. */
export const useMotorServiceHistory = ({ engineNumber = '' }: { engineNumber?: string }) =>
  useQuery({
    queryKey: ['motorServiceHistory', engineNumber],
    queryFn: () => FETCH.postMotorServiceHistory({}, { engine_number: engineNumber }),
    enabled: engineNumber !== '',
    refetchOnMount: 'always',
  })
