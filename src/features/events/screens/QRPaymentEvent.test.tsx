import { NavigationContext } from '@react-navigation/native'
import { AppProviders } from '@scripts/jest/AppProviders'
import { flushPromises } from '@scripts/jest/flushPromises'
import { createMockNavigation } from '@scripts/jest/mockNavigation'
import { act, render, screen } from '@testing-library/react'
import { FETCH } from '@/data/fetch'
import { invalidateTickets } from '../api/purchase'
import { QRPaymentEvent } from './QRPaymentEvent'

test('keeps the code if the user sets the clock of the phone back while paying', async () => {
  const order = { order_id: 1, transactions: { qr_code: 'QR' } }
  const load = jest.spyOn(FETCH, 'getDetailMyEvent').mockResolvedValue({ status: 1, data: order } as never)
  jest.spyOn(FETCH, 'bookingEwallet').mockResolvedValue({ status: 1, data: null } as never)
  const navigation = createMockNavigation() as never
  render(
    <AppProviders>
      <NavigationContext value={navigation}>
        <QRPaymentEvent navigation={navigation} route={{ key: '', name: 'QRPaymentEvent', params: { orderId: 1 } }} />
      </NavigationContext>
    </AppProviders>,
  )
  await screen.findByText('SIMPAN QR')
  const { now } = Date
  jest.spyOn(Date, 'now').mockImplementation(() => now() - 3_600_000)
  await act(invalidateTickets)
  await act(() => flushPromises())
  expect(load).toHaveBeenCalledTimes(2)
  expect(screen.getByText('SIMPAN QR')).toBeVisible()
  jest.restoreAllMocks()
})
