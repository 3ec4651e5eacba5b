import { act, fireEvent, render, screen } from '@testing-library/react'
import { rodanaQueryClient } from '@/data/queries/queryClient'
import { userAction } from '@/data/store/actions'
import { BOOKINGS } from '../../../../demo/booking/bookings'
import { reset } from '../../../../demo/server/state'
import { connectApp, DISTURBANCES, disturb, tokenOf } from '../../../../demo/server/testing'
import { AppProviders } from '../../../../scripts/jest/AppProviders'
import { standInNavigation } from '../../../../scripts/jest/standIns'
import { BookingCancelConfirmation } from './BookingCancelConfirmation'

test.each(DISTURBANCES)('%s says nothing about what a cancellation costs', async (_, answer) => {
  reset()
  connectApp()
  rodanaQueryClient.clear()
  await userAction.setToken(tokenOf('budi'), true)
  const heal = disturb('getBookingDetail', answer)
  const params = { booking_number: String(BOOKINGS.budisNext) }
  render(
    <AppProviders>
      <BookingCancelConfirmation
        navigation={standInNavigation() as never}
        route={{ key: '', name: 'BookingCancelConfirmation', params }}
      />
    </AppProviders>,
  )
  const again = await screen.findByRole('button', { name: 'Coba Lagi' })
  expect(screen.queryByText(/hangus/)).toBeNull()
  heal()
  await act(async () => void fireEvent.click(again))
  expect(await screen.findByText(/Jadwal ini akan diberikan/)).toBeVisible()
  expect(screen.getByRole('button', { name: 'Ya' })).toBeEnabled()
})
