import { useEffect, useEffectEvent } from 'react'
import { closePages } from '@/data/navigation/closePages'
import type { ScreenNavigation } from '@/data/navigation/feature'
import type { RouteArguments, RouteName } from '@/data/navigation/params'
import type { BookingRecord } from '@/data/records/booking'
import { bookingTypeValue, invalidateBookings } from '@/features/booking'
import { invalidatePoints } from '@/features/membership'
import { useIsInFront } from '@/ui/pages/useIsInFront'
import { isPartPaid, type PaymentPart } from '../rules/payment'

type Id = number | string
type PaidBooking = Pick<BookingRecord, 'id' | 'booking_number'>

const PAYMENT_PAGES = [
  'BookingDpConfirmation',
  'BookingSelectPayment',
  'BookingDpSelectPayment',
  'BookingPayment',
  'BookingDp',
  'BookingLoading',
  'OrvelPayContainer',
]

/** Returns a function that tells whether a route is a payment page of the booking with one of these numbers. */
const isPaymentPageOf =
  (...numbers: (Id | undefined)[]) =>
  ({ name, params }: { name: string; params?: object }) => {
    const { booking_number, id } = (params ?? {}) as { booking_number?: Id; id?: Id }
    const routeNumber = String(booking_number ?? id ?? '')
    return PAYMENT_PAGES.includes(name) && numbers.some((number) => String(number) === routeNumber)
  }

/** Replaces the payment pages of a paid booking with the next page. Does nothing if they are already closed. */
export const replacePaymentPages = <Name extends RouteName>(
  navigation: ScreenNavigation,
  { id, booking_number }: PaidBooking,
  name: Name,
  ...[params]: RouteArguments<Name>
) => closePages(navigation, isPaymentPageOf(id, booking_number), { name, params })

/** Refetches the lists that show the booking, and the points, as a paid service may earn some. */
export function refetchAfterPayment() {
  void invalidateBookings()
  void invalidatePoints()
}

/** Opens the page that confirms a payment. A down payment leads to no rating, as the service is still to come. */
export function openPaymentSuccess(navigation: ScreenNavigation, booking: BookingRecord, part: PaymentPart) {
  refetchAfterPayment()
  const id = booking.booking_number ?? ''
  if (part === 'dp')
    replacePaymentPages(navigation, booking, 'BookingPaymentSuccessConfirmation', {
      id,
      type: 'dp',
      isBookingRoute: true,
    })
  else
    replacePaymentPages(navigation, booking, 'BookingPaymentSuccessAndRating', {
      id,
      bookingType: bookingTypeValue(booking),
      type: 'booking',
    })
}

/** For payment pages: goes on to the confirmation when the booking was paid in another way, for example at the till. */
export function useRedirectWhenPaid(
  navigation: ScreenNavigation,
  booking: BookingRecord | undefined,
  part: PaymentPart,
) {
  const isPaid = Boolean(booking && isPartPaid(booking, part))
  const canRedirect = useIsInFront() && isPaid
  const openSuccess = useEffectEvent(() => {
    if (booking) openPaymentSuccess(navigation, booking, part)
  })
  useEffect(() => {
    if (canRedirect) openSuccess()
  }, [canRedirect])
}

/** For pages that confirm a payment: closes the payment pages underneath, so that back doesn't lead to them. */
export function useClosePaymentPages(navigation: ScreenNavigation, isPaid: boolean, ...numbers: (Id | undefined)[]) {
  const close = useEffectEvent(() => {
    refetchAfterPayment()
    closePages(navigation, isPaymentPageOf(...numbers))
  })
  const numbersKey = numbers.join()
  // biome-ignore lint/correctness/useExhaustiveDependencies: the record and a message may use different booking numbers
  useEffect(() => {
    if (isPaid) close()
  }, [isPaid, numbersKey])
}
