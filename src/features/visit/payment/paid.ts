import { useEffect, useEffectEvent } from 'react'
import { closePages } from '@/data/navigation/closePages'
import type { ScreenNavigation } from '@/data/navigation/feature'
import type { GivenParams, RouteName } from '@/data/navigation/params'
import type { BookingRecord } from '@/data/records/booking'
import { bookingsChanged, bookingTypeValue } from '@/features/booking'
import { pointsChanged } from '@/features/membership'
import { useIsInFront } from '@/ui/pages/useIsInFront'
import { isSettled, type PaymentPart } from '../rules/payment'

type Id = number | string
type Paid = Pick<BookingRecord, 'id' | 'booking_number'>

const PAYMENT_PAGES = [
  'BookingDpConfirmation',
  'BookingSelectPayment',
  'BookingDpSelectPayment',
  'BookingPayment',
  'BookingDp',
  'BookingLoading',
  'OrvelPayContainer',
]

/** Asks for the money of a booking that has one of these numbers. */
const asksFor =
  (...numbers: (Id | undefined)[]) =>
  ({ name, params }: { name: string; params?: object }) => {
    const { booking_number, id } = (params ?? {}) as { booking_number?: Id; id?: Id }
    const asked = String(booking_number ?? id ?? '')
    return PAYMENT_PAGES.includes(name) && numbers.some((number) => String(number) === asked)
  }

/** The booking is paid: the next page takes the place of the payment's own, unless one that says so has closed them. */
export const goOnPaid = <Name extends RouteName>(
  navigation: ScreenNavigation,
  { id, booking_number }: Paid,
  name: Name,
  ...[params]: GivenParams<Name>
) => closePages(navigation, asksFor(id, booking_number), { name, params })

/** What lists say of a paid booking is asked for again, and the points, as a service brings some. */
export function paymentArrived() {
  void bookingsChanged()
  void pointsChanged()
}

/** Says that the money is there. A down payment is for a service that is still to come: there is nothing to rate yet. */
export function showPaid(navigation: ScreenNavigation, booking: BookingRecord, part: PaymentPart) {
  paymentArrived()
  const id = booking.booking_number ?? ''
  if (part === 'dp')
    goOnPaid(navigation, booking, 'BookingPaymentSuccessConfirmation', { id, type: 'dp', isBookingRoute: true })
  else
    goOnPaid(navigation, booking, 'BookingPaymentSuccessAndRating', {
      id,
      bookingType: bookingTypeValue(booking),
      type: 'booking',
    })
}

/** For a page that asks for the money: it may have come another way meanwhile, at the till for instance. */
export function usePaidMeanwhile(navigation: ScreenNavigation, booking: BookingRecord | undefined, part: PaymentPart) {
  const isPaid = Boolean(booking && isSettled(booking, part))
  const isDue = useIsInFront() && isPaid
  const goOn = useEffectEvent(() => {
    if (booking) showPaid(navigation, booking, part)
  })
  useEffect(() => {
    if (isDue) goOn()
  }, [isDue])
}

/** For a page that says that a booking is paid: nobody steps back from it to where it is paid. */
export function useClosedPayment(navigation: ScreenNavigation, isPaid: boolean, ...numbers: (Id | undefined)[]) {
  const close = useEffectEvent(() => {
    paymentArrived()
    closePages(navigation, asksFor(...numbers))
  })
  const known = numbers.join()
  // biome-ignore lint/correctness/useExhaustiveDependencies: the record may name the booking otherwise than a message does
  useEffect(() => {
    if (isPaid) close()
  }, [isPaid, known])
}
