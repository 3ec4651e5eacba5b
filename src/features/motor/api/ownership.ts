import { useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import type { MotorRecord } from '@/data/records/motor'
import { motorKeys } from './keys'

type Motor = Pick<MotorRecord, 'id' | 'engine_number'>

/** What comes with a motorcycle is asked for again whenever the motorcycle has changed. */
const keyOf = (motor: Motor | undefined, name: string) => [...motorKeys.detail(motor?.id), name]

/** Its free-service coupons. */
export const useCouponsQuery = (motor?: Motor) =>
  useQuery({
    queryKey: keyOf(motor, 'coupons'),
    queryFn: () => FETCH.kpbCheck({ requestName: 'kpbLists' }, { engine_number: motor?.engine_number }),
    enabled: Boolean(motor),
  })

export const useWarrantyQuery = (motor?: Motor) =>
  useQuery({
    queryKey: keyOf(motor, 'warranty'),
    queryFn: () =>
      FETCH.getWarrantyDetail({ requestName: 'getWarrantyDetail' }, { engine_number: motor?.engine_number }),
    enabled: Boolean(motor),
  })

/** Its service booking that is still open. The backend refuses when there is none. */
export const useOpenBookingQuery = (motor?: Motor) =>
  useQuery({
    queryKey: keyOf(motor, 'booking'),
    queryFn: () => FETCH.motorIsBooking({ requestName: 'motorBooking' }, { engine_number: motor?.engine_number }),
    enabled: Boolean(motor),
  })
