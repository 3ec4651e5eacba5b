import { act, fireEvent, render, screen } from '@testing-library/react'
import { rodanaQueryClient } from '@/data/queries/queryClient'
import { userAction } from '@/data/store/actions'
import { BOOKINGS } from '../../../../demo/booking/bookings'
import { reset } from '../../../../demo/server/state'
import { ask, connectApp, DISTURBANCES, disturb, tokenOf } from '../../../../demo/server/testing'
import { AppProviders } from '../../../../scripts/jest/AppProviders'
import { standInNavigation } from '../../../../scripts/jest/standIns'
import { BookingCancelConfirmation } from './BookingCancelConfirmation'

const params = { booking_number: String(BOOKINGS.budisNext) }

beforeEach(async () => {
  reset()
  connectApp()
  rodanaQueryClient.clear()
  await userAction.setToken(tokenOf('budi'), true)
})

const open = () =>
  render(
    <AppProviders>
      <BookingCancelConfirmation
        navigation={standInNavigation() as never}
        route={{ key: '', name: 'BookingCancelConfirmation', params }}
      />
    </AppProviders>,
  )

test.each(DISTURBANCES)('%s says nothing about what a cancellation costs', async (_, answer) => {
  const heal = disturb('getBookingDetail', answer)
  open()
  const again = await screen.findByRole('button', { name: 'Coba Lagi' })
  expect(screen.queryByText(/hangus/)).toBeNull()
  heal()
  await act(async () => void fireEvent.click(again))
  expect(await screen.findByText(/Jadwal ini akan diberikan/)).toBeVisible()
  expect(screen.getByRole('button', { name: 'Ya' })).toBeEnabled()
})

test('a booking that is over meanwhile costs nothing more, and is not cancelled again', async () => {
  await ask('cancelBooking', { ...params, note_id: 1 }, { token: tokenOf('budi') })
  open()
  expect(await screen.findByText('Booking ini sudah dibatalkan')).toBeVisible()
  expect(screen.getByRole('button', { name: 'Ya' })).toBeDisabled()
})
