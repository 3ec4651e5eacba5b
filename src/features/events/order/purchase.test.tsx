import { act, renderHook, waitFor } from '@testing-library/react'
import { RootNavigation } from '@/data/navigation/root'
import { forgetQueries } from '@/data/queries/queryClient'
import { userAction } from '@/data/store/actions'
import { EVENTS, eventById } from '../../../../demo/events/calendar'
import { reset, state } from '../../../../demo/server/state'
import { connectApp, tokenOf } from '../../../../demo/server/testing'
import { AppProviders } from '../../../../scripts/jest/AppProviders'
import { useEventDetailV2 } from '../detail/useEventDetailV2'
import type { CheckoutParams, VisitorFormParams } from '../params'
import { useEventCheckout } from './useEventCheckout'

afterAll(forgetQueries)

/** The backend does what it is asked for, and nobody hears of it. */
async function losingAnswers(operation: string, work: () => unknown) {
  const answer = globalThis.fetch
  globalThis.fetch = async (address, init) => {
    const reply = await answer(address, init)
    if (String(address).includes(operation)) throw new TypeError('Failed to fetch')
    return reply
  }
  await act(async () => void (await work()))
  globalThis.fetch = answer
}

it('orders and checks out tickets once, though each answer got lost, and somebody else comes now', async () => {
  reset()
  connectApp()
  await userAction.set({ token: tokenOf('budi') })
  const open = jest.spyOn(RootNavigation, 'navigate').mockImplementation(() => {})
  const replace = jest.spyOn(RootNavigation, 'replace').mockImplementation(() => {})
  const before = state.ticketOrders.length

  const event = renderHook(() => useEventDetailV2({ eventId: EVENTS.concert }), { wrapper: AppProviders }).result
  await waitFor(() => expect(event.current.eventDetail).toBeTruthy())
  const [ticketData] = eventById(EVENTS.concert)?.tickets ?? []
  const order = () => event.current.orderEventTicket({ ticketData: ticketData as never, ticketQty: 1 })
  await losingAnswers('postOrderEvent', order)
  expect(open).not.toHaveBeenCalled()
  await act(order)
  expect(open).toHaveBeenCalledWith('CheckoutEvent', expect.anything())
  const params = open.mock.lastCall?.[1] as CheckoutParams
  expect(state.ticketOrders).toHaveLength(before + 1)
  const placed = state.ticketOrders.at(-1)

  const openCheckout = () => renderHook(() => useEventCheckout(params), { wrapper: AppProviders }).result
  const checkout = openCheckout()
  await waitFor(() => expect(checkout.current.isLoading).toBe(false))
  const name = async (visitor: string) => {
    act(() => checkout.current.openEntry(0))
    const { onSubmitForm } = (open.mock.lastCall?.[1] ?? {}) as VisitorFormParams
    const [entry] = checkout.current.visitors
    act(() => onSubmitForm?.(0, { ...entry, ktp: '3171010101900001', dob: '1990-01-01', name: visitor }))
  }
  await name('Budi')
  await losingAnswers('postCheckoutEvent', checkout.current.submit)
  expect(placed?.status).toBe('due')
  expect(replace).not.toHaveBeenCalled()
  await name('Santi')
  // Whoever goes back to choose other tickets needn't name everybody anew.
  expect(openCheckout().current.visitors).toMatchObject([{ name: 'Santi' }])
  await act(checkout.current.submit)
  expect(replace).toHaveBeenCalledWith('SelectPaymentEvent', { orderId: placed?.id })
  expect(placed?.visitors).toMatchObject([{ name: 'Santi' }])
  expect(state.ticketOrders).toHaveLength(before + 1)
})
