import { act, renderHook, waitFor } from '@testing-library/react'
import { appStore, currentRouteAtom, prevRouteAtom } from '@/data/atoms'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { RodanaQueryProvider, rodanaQueryClient } from '@/data/queryClient'
import { usePendingPayment } from './payment'

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}))
jest.mock('@/data/queries/useAuthRedux', () => ({ useAuthRedux: () => ({ isLogin: true }) }))

test.each([
  ['comes up by itself', 'Landing', 'B1', 1],
  ['stays away from whoever has just left it', 'BookingPayment', 'B2', 0],
])('a payment that waits %s', async (_what, before, booking_number, times) => {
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
  renderHook(() => usePendingPayment({ navigate } as unknown as ScreenNavigation), { wrapper: RodanaQueryProvider })
  await waitFor(() => expect(asked).toHaveLength(1 + times))
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)))
  expect(navigate).toHaveBeenCalledTimes(times)
})
