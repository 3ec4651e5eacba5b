import { useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import type { MotorServiceHistoryEntry } from '@/data/records/orders'

/** Adds the fields that the service's card reads, because some backends name them as in the record of a complaint. */
const withCardFields = (service: MotorServiceHistoryEntry): MotorServiceHistoryEntry => ({
  date: service.service_date?.date,
  torve_name: service.service_place,
  service: service.service_jobs,
  sparepart: service.service_parts,
  ...service,
})

export const useMotorServiceHistory = ({ engineNumber = '' }: { engineNumber?: string }) =>
  useQuery({
    queryKey: ['motorServiceHistory', engineNumber],
    queryFn: async () => {
      const { data } = await FETCH.postMotorServiceHistory({}, { engine_number: engineNumber })
      return { services: data?.histories?.map(withCardFields) ?? [], vehicleNumber: data?.vehicle_number }
    },
    enabled: engineNumber !== '',
  })
