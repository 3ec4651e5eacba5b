import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { getCurrentRoute, getPrevRoute } from '@/data/navigation/atoms'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { usePendingBookingPaymentQuery } from '@/data/queries/transactions'
import type { PendingBookingPayment } from '@/data/records/orders'
import { bookingService } from '@/data/services/bookingService'
import { bookingAction } from '@/data/store/actions'
import { pendingPaymentTarget } from '../rules'

/** The pages that a booking is paid on read it from the slice, in which nothing of another one may be left. */
export async function openWithBooking(
  number: string,
  navigation: ScreenNavigation,
  { route, withId }: NonNullable<ReturnType<typeof pendingPaymentTarget>>,
) {
  const record = await bookingService.getBookingDetail(number)
  if (!record) throw undefined
  // Whoever has gone on meanwhile may be making another booking, which the slice then holds.
  if (!navigation.isFocused()) return
  const { torve, date_book, time_slot } = record.booking_detail ?? {}
  await bookingAction.reset()
  await bookingAction.set({
    ...record,
    INIT: true,
    torveSelected: { name: torve },
    schedule: { date: date_book, time: { time: time_slot } },
  })
  navigation.navigate(route, withId ? { id: record.booking_number } : undefined)
}

async function handlePendingPayment(payment: PendingBookingPayment, navigation: ScreenNavigation) {
  const target = pendingPaymentTarget(payment)
  if (payment.booking_number && target) await openWithBooking(payment.booking_number, navigation, target)
}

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
    if (hasLeftPayment()) return
    // Nobody asked for it: when it can't be loaded, nothing is missed.
    handlePendingPayment(waiting, navigation).catch(() => undefined)
  }, [isFocused, waiting, isStale, navigation])
}
