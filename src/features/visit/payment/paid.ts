import { CommonActions, type NavigationState } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import type { ScreenNavigation } from '@/data/navigation/feature'
import type { GivenParams, RouteName } from '@/data/navigation/params'
import type { BookingRecord } from '@/data/records/booking'
import { bookingsChanged } from '@/features/booking'
import { pointsChanged } from '@/features/membership'

type Routes = NavigationState['routes']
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

/** The open pages without those that ask for a booking's money, wherever they lie: nobody steps back to pay once more. */
const withoutPayment = (routes: Routes, numbers: (Id | undefined)[]): Routes =>
  routes.filter(({ name, params }) => {
    const { booking_number, id } = (params ?? {}) as { booking_number?: Id; id?: Id }
    const asked = String(booking_number ?? id ?? '')
    return !PAYMENT_PAGES.includes(name) || !numbers.some((number) => String(number) === asked)
  })

const show = (state: NavigationState, routes: object[]) =>
  CommonActions.reset({ ...state, routes, index: routes.length - 1 } as NavigationState)

/** The booking is paid: the next page takes the place of the payment's own, unless one that says so has closed them. */
export function goOnPaid<Name extends RouteName>(
  navigation: ScreenNavigation,
  { id, booking_number }: Paid,
  name: Name,
  ...[params]: GivenParams<Name>
) {
  const { routes } = navigation.getState()
  const kept = withoutPayment(routes, [id, booking_number])
  if (kept.length < routes.length) navigation.dispatch((state) => show(state, [...kept, { name, params }]))
}

/** For a page that says that a booking is paid: nobody steps back from it to where it is paid. */
export function useClosedPayment(navigation: ScreenNavigation, isPaid: boolean, ...numbers: (Id | undefined)[]) {
  const close = useEffectEvent(() => {
    void bookingsChanged()
    // A service brings some.
    void pointsChanged()
    const { routes } = navigation.getState()
    if (withoutPayment(routes, numbers).length < routes.length)
      navigation.dispatch((state) => show(state, withoutPayment(state.routes, numbers)))
  })
  const known = numbers.join()
  // biome-ignore lint/correctness/useExhaustiveDependencies: the record may name the booking otherwise than a message does
  useEffect(() => {
    if (isPaid) close()
  }, [isPaid, known])
}
