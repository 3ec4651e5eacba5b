import { generateEmergencyBookingData, RUNNING_EMERGENCY, UPCOMING_BOOKINGS } from './bookings'

test('a running emergency service looks like a booking', async () => {
  const service = { id: 4, status: 2, date: '2025-03-28T07:05:00+07:00' }
  expect(generateEmergencyBookingData({ service, user: { address: 'Jl. Melati' } })).toEqual({
    id: 4,
    status: 2,
    bookingType: 'darurat',
    type: 'darurat',
    booking_detail: {
      torve: 'Jl. Melati',
      date_book: expect.stringMatching(/^2025-03-2\d$/),
      time_slot: expect.stringMatching(/:05$/),
    },
    vehicle: { vehicle_number: undefined },
  })
  globalThis.fetch = async () => Response.json({ status: 1, data: null })
  expect(await RUNNING_EMERGENCY.queryFn()).toBeNull()
  expect(await UPCOMING_BOOKINGS.queryFn()).toEqual([])
})
