import { AppProviders } from '@scripts/jest/AppProviders'
import { flushPromises } from '@scripts/jest/flushPromises'
import { act, render, screen, waitFor } from '@testing-library/react'
import { FETCH } from '@/data/fetch'
import { ModalQueueProvider } from '@/data/homeModals'
import { rodanaQueryClient } from '@/data/queries/queryClient'
import { userAction } from '@/data/store/actions'
import { motorKeys } from '../api/keys'
import { MyMotorSection } from './MyMotorSection'

test('keeps the motorcycles on the page if they change while the orders, which failed before, are loaded again', async () => {
  await userAction.setToken('budi', true)
  const showMotor = (mileage: number) =>
    rodanaQueryClient.setQueryData(motorKeys.all, { data: [{ id: 3, series: 'Arka', mileage }] })
  jest.spyOn(FETCH, 'getMyMotorCDB').mockResolvedValue({ status: 1, data: [] })
  const orders = jest.spyOn(FETCH, 'getDashboardTrackingOrder').mockRejectedValue({ isRefusal: true })
  showMotor(1000)
  render(
    <AppProviders>
      <ModalQueueProvider>
        <MyMotorSection />
      </ModalQueueProvider>
    </AppProviders>,
  )
  await screen.findByText(/booking servis/i)
  orders.mockReturnValue(new Promise(() => {}))
  void rodanaQueryClient.refetchQueries({ type: 'active' })
  await waitFor(() => expect(orders).toHaveBeenCalledTimes(2))
  showMotor(1001)
  await act(() => flushPromises())
  expect(screen.getByText(/booking servis/i)).toBeTruthy()
})
