import { useMutation, useQuery } from '@tanstack/react-query'
import { blocking } from '@/data/blocking'
import { type Content, FETCH } from '@/data/fetch'
import { vouchersChanged } from '@/data/queries/vouchers'
import type { Failure } from '@/data/records/reply'
import { isRefusal } from '@/data/request/once'
import { motorsChanged } from '@/features/motor'
import { bookingFormKeys, bookingsChanged } from './keys'

/** The open booking of a motorcycle, or null. */
async function openBookingOf(engine_number: string | null = null) {
  try {
    return (await FETCH.motorIsBooking({ requestName: 'motorBooking' }, { engine_number })).data
  } catch (error) {
    // Only the backend itself can say that there is none.
    if (!isRefusal(error as Failure)) throw error
    return null
  }
}

export const useOpenBookingQuery = (engineNumber?: string) =>
  useQuery({
    queryKey: bookingFormKeys.ofMotor(engineNumber),
    queryFn: () => openBookingOf(engineNumber),
    enabled: Boolean(engineNumber),
  })

/** A motorcycle, known by its id, and whether it has coupons that can be used now. */
export const checkCoupons = blocking(async (id: number | string) => {
  const { data: motor } = await FETCH.getMotorDetail({ requestName: 'motorDetail' }, { id })
  const { engine_number } = motor
  try {
    if (!(await openBookingOf(engine_number))) return { motor, hasKpb: false }
    const coupons = await FETCH.kpbCheck({ requestName: 'kpbLists' }, { engine_number, check_kpb: true })
    return { motor, hasKpb: Boolean(coupons.data?.length) }
  } catch (error) {
    if (!isRefusal(error as Failure)) throw error
    return { motor, hasKpb: false }
  }
})

/** Redeems a coupon. It pays for its booking from then on. */
export const useClaimMutation = () =>
  useMutation({
    mutationFn: blocking((claim: Content<'kpbClaim'>) => FETCH.kpbClaim({ requestName: 'claimKpb' }, claim)),
    onSuccess: () => {
      void Promise.all([bookingsChanged(), vouchersChanged(), motorsChanged()])
    },
  })
