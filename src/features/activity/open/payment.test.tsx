import { act, renderHook, waitFor } from '@testing-library/react'
import { appStore, currentRouteAtom, prevRouteAtom } from '@/data/atoms'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { RodanaQueryProvider, rodanaQueryClient } from '@/data/queries/queryClient'
import { usePendingPayment } from './payment'

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}))
jest.mock('@/data/queries/useAuthRedux', () => ({ useAuthRedux: () => ({ isLogin: true }) }))

test.each([
  { what: 'comes up by itself', before: 'Landing', asks: 2, opens: 1 },
  { what: 'stays away from whoever has just left it', before: 'BookingPayment', asks: 1, opens: 0 },
  { what: 'takes nobody back who has gone on', before: 'Landing', hasLeft: true, asks: 2, opens: 0 },
])('a payment that waits $what', async ({ what: booking_number, before, hasLeft, asks, opens }) => {
  rodanaQueryClient.clear()
  const asked: string[] = []
  globalThis.fetch = async (address) => {
    asked.push(String(address))
    const isList = String(address).includes('checkPendingPayment')
    const pending = { booking_number, status: 'Pending', type: 'final', payment_type: 'qris' }
    return Response.json({ status: 1, data: isList ? [pending] : { booking_number } })
  }
  appStore.set(prevRouteAtom, before)
  appStore.set(currentRouteAtom, 'Activity')
  const navigate = jest.fn()
  const navigation = { navigate, isFocused: () => !hasLeft } as unknown as ScreenNavigation
  renderHook(() => usePendingPayment(navigation), { wrapper: RodanaQueryProvider })
  await waitFor(() => expect(asked).toHaveLength(asks))
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)))
  await waitFor(() => expect(navigate).toHaveBeenCalledTimes(opens))
})
