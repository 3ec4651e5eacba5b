import { CommonActions } from '@react-navigation/native'
import type { ScreenNavigation } from '@/data/navigation/feature'

const PAYMENT_PAGES = [
  'BookingSelectPayment',
  'BookingDpSelectPayment',
  'BookingPayment',
  'BookingDp',
  'BookingLoading',
]

/** Opens the next page in place of the payment's own: nobody steps back to pay once more. */
export const goOnPaid = (navigation: ScreenNavigation, name: string, params: object) =>
  navigation.dispatch((state) => {
    const routes = [...state.routes.filter((route) => !PAYMENT_PAGES.includes(route.name)), { name, params }]
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 })
  })
