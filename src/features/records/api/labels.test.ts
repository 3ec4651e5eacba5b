import { rodanaQueryClient } from '@/data/queries/queryClient'
import { POINTS_KEY } from '@/data/queries/useProfile'
import { userAction } from '@/data/store/actions'
import { BookingStatus } from '@/helpers/enums'
import { BOOKINGS, type Booking } from '../../../../demo/booking/bookings'
import { moveOn } from '../../../../demo/booking/progress'
import { reset, state } from '../../../../demo/server/state'
import { connectApp, tokenOf } from '../../../../demo/server/testing'
import { areLabelsScanned } from '../labels/scanned'
import { claimLabel } from './labels'

test('points that a label has earned show on every page, also when the first answer got lost', async () => {
  reset()
  connectApp()
  await userAction.setToken(tokenOf('budi'), true)
  const booking = state.bookings.find(({ id }) => id === BOOKINGS.budisNext) as Booking
  moveOn(booking, BookingStatus.CHECKED_IN)
  rodanaQueryClient.setQueryData(POINTS_KEY, {})

  const visit = { branch_code: String(booking.torve), booking_number: String(booking.number) }
  const claim = () => claimLabel('https://asli.velmo.example/8KQ2MX7P', visit)
  const answer = globalThis.fetch
  globalThis.fetch = async (...request) => {
    await answer(...request)
    throw new TypeError('Failed to fetch')
  }
  await expect(claim()).rejects.toBeTruthy()
  globalThis.fetch = answer
  expect(await claim()).toMatchObject({ point: { point: 50 } })
  expect(rodanaQueryClient.getQueryState(POINTS_KEY)?.isInvalidated).toBe(true)
  // It was the only one: the booking's page no longer asks for labels.
  expect(areLabelsScanned(visit.booking_number)).toBe(true)
})
