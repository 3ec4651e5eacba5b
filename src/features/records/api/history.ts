import { useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import type { MotorServiceHistoryEntry } from '@/data/records/orders'

/** Some backends name a service as complaints do: its card finds it under either name. */
const withNames = (service: MotorServiceHistoryEntry): MotorServiceHistoryEntry => ({
  date: service.service_date?.date,
  torve_name: service.service_place,
  service: service.service_jobs,
  sparepart: service.service_parts,
  ...service,
})

/** The services of one motorcycle. */
export const useMotorServiceHistory = ({ engineNumber = '' }: { engineNumber?: string }) =>
  useQuery({
    queryKey: ['motorServiceHistory', engineNumber],
    queryFn: async () => {
      const { data } = await FETCH.postMotorServiceHistory({}, { engine_number: engineNumber })
      return { services: data?.histories?.map(withNames) ?? [], vehicleNumber: data?.vehicle_number }
    },
    enabled: engineNumber !== '',
  })
