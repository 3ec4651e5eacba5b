import { useMutation, useQuery } from '@tanstack/react-query'
import { blocking } from '@/data/blocking'
import { type Content, FETCH } from '@/data/fetch'
import { vouchersChanged } from '@/data/queries/vouchers'
import type { Failure } from '@/data/records/reply'
import { sendOnce } from '@/data/request/once'
import { reduxGlobalAction } from '@/data/store/actions'
import { isRefusal, motorsChanged } from '@/features/motor'
import { bookingFormKeys, bookingsChanged } from './keys'

/** The open booking of a motorcycle, or null; the coupon pages keep in mind whether there is one. */
export async function openBookingOf(engine_number: string | null = null) {
  try {
    const { data } = await FETCH.motorIsBooking({ requestName: 'motorBooking', saveToredux: true }, { engine_number })
    reduxGlobalAction({ kpb: { motorIsBooking: true } })
    return data
  } catch (error) {
    // Only the backend itself can say that there is none.
    if (!isRefusal(error as Failure)) throw error
    reduxGlobalAction({ kpb: { motorIsBooking: false } })
    return null
  }
}

export const useOpenBookingQuery = (engineNumber?: string) =>
  useQuery({
    queryKey: bookingFormKeys.ofMotor(engineNumber),
    queryFn: () => openBookingOf(engineNumber),
    enabled: Boolean(engineNumber),
  })

/** Whether a motorcycle, known by its id, has coupons that can be used now. */
export const checkCoupons = blocking(async (id: number | string) => {
  const { data: motor } = await FETCH.getMotorDetail({ requestName: 'motorDetail', saveToredux: true }, { id })
  const { engine_number } = motor
  try {
    if (!(await openBookingOf(engine_number))) return false
    const coupons = await FETCH.kpbCheck(
      { requestName: 'kpbLists', saveToredux: true },
      { engine_number, check_kpb: true },
    )
    return Boolean(coupons.data?.length)
  } catch (error) {
    if (!isRefusal(error as Failure)) throw error
    return false
  }
})

const claimOnce = sendOnce((claim: Content<'kpbClaim'>, header) =>
  FETCH.kpbClaim({ requestName: 'claimKpb', header }, claim),
)

/** Redeems a coupon. It pays for its booking from then on. */
export const useClaimMutation = () =>
  useMutation({
    mutationFn: blocking((claim: Content<'kpbClaim'>) => claimOnce(claim)),
    onSuccess: () => {
      void Promise.all([bookingsChanged(), vouchersChanged(), motorsChanged()])
    },
  })
