import { bookingEvent } from './bookingEvent'

test('the entry in the calendar lasts from seven to eight, by the clock of the phone', () => {
  expect(bookingEvent('2026-05-06', { id: '12' })).toMatchObject({
    id: '12',
    startDate: '2026-05-06T07:00:00.000Z',
    endDate: '2026-05-06T08:00:00.000Z',
    alarms: [{ date: '2026-05-06T07:00:00.000Z' }, { date: '2026-05-06T08:00:00.000Z' }],
  })
})
