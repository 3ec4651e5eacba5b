import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { getCurrentRoute, getPrevRoute } from '@/data/navigation/atoms'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { usePendingBookingPaymentQuery } from '@/data/queries/transactions'
import { pendingPaymentTarget } from '../rules'

const PAYMENT_PAGES = [
  'BookingDpConfirmation',
  'BookingFinish',
  'BookingSelectPayment',
  'BookingDpSelectPayment',
  'BookingPayment',
  'BookingDp',
  'BookingLoading',
]

/** Whoever has just left a payment doesn't want it back. The new route may not have been told yet. */
const hasLeftPayment = () => [getCurrentRoute(), getPrevRoute()].some((route) => PAYMENT_PAGES.includes(route))

const offered = new Set<string>()

/** A payment that waits comes up by itself, but only once: the page under it must stay within reach. */
export function usePendingPayment(navigation: ScreenNavigation) {
  const isFocused = useIsFocused()
  const { data, isStale } = usePendingBookingPaymentQuery()
  const waiting = data?.find((payment) => pendingPaymentTarget(payment))
  useEffect(() => {
    // An older answer may tell of what has been paid since.
    if (!isFocused || !waiting || isStale) return
    const key = `${waiting.booking_number} ${waiting.type}`
    if (offered.has(key)) return
    offered.add(key)
    const target = pendingPaymentTarget(waiting)
    if (target && !hasLeftPayment()) navigation.navigate(target.route, target.params)
  }, [isFocused, waiting, isStale, navigation])
}
