import type { EventRecord } from '@/data/records/events'
import { appService } from '@/data/services/appService'
import { bookingService, generateEmergencyBookingData } from '@/data/services/bookingService'
import { filterEventList } from '@/data/services/eventService'
import { mbbvService, parseScheduleList } from '@/data/services/mbbvService'
import { membershipService } from '@/data/services/membershipService'
import { orvelpayService } from '@/data/services/orvelpayService'
import { voucherService } from '@/data/services/voucherService'
import { store } from '@/data/store'

let asked: string[]
const answer = (body: object) => {
  asked = []
  globalThis.fetch = async (address) => {
    asked.push(String(address).replace(/^.*\/api\//, ''))
    return Response.json(body)
  }
}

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
  answer({ status: 1, data: null })
  expect(await bookingService.getEmergencyBooking()).toBeNull()
  expect(await bookingService.getUpcomingBooking()).toEqual([])
})

test('the lists of years begin where the settings say', async () => {
  answer({ status: 1, data: { motorStart: 2005 } })
  expect(await appService.getRemoteConfig()).toEqual({ motorStart: 2005 })
  expect(store.getState().global.motorYearStart).toBe(2005)
})

test('ids stay inside their operation', async () => {
  answer({ status: 1, data: null })
  await bookingService.getBookingDetail('../deleteUser')
  await voucherService.getVoucherMerchant(undefined, -6.2, 106.8)
  expect(asked).toEqual([
    'getBookingDetail/..%2FdeleteUser',
    'merchantGroup?category_id=&region_id=&personalization=1&keywords=&lat=-6.2&lon=106.8',
  ])
})

test('events are told apart, however their flags are written', () => {
  const events: EventRecord[] = [
    { type: 'online', is_paid_event: 1, is_riding_test: 0 },
    { type: 'offline', is_paid_event: 0, is_riding_test: 1 },
    { type: 'offline', is_paid_event: '1', is_riding_test: 0 },
  ]
  const rows = (...filters: string[]) => filterEventList(events, ...filters).map((event) => events.indexOf(event))
  expect(rows('all', 'all', 'all')).toEqual([0, 1, 2])
  expect(rows('all', 'free')).toEqual([1])
  expect(rows('all', 'paid')).toEqual([0, 2])
  expect(rows('offline', 'all', '1')).toEqual([1])
})

test('movements of no points are left out', async () => {
  const points = [0, '0', -5, '-5', 10, '10', 'abc', undefined]
  answer({ status: 1, data: points.map((point) => ({ point })) })
  const { data } = await membershipService.getHistoryPoint({})
  expect(data.map(({ point }: { point?: unknown }) => point)).toEqual([10, '10', 'abc', undefined])
  expect(asked).toEqual(['pointList?page=1'])
})

test('a blocked PIN is an answer, a refusal without details is not', async () => {
  answer({ status: 0, data: { title: 'Terkunci' } })
  await expect(membershipService.getPinStatus()).resolves.toMatchObject({ data: { title: 'Terkunci' } })
  answer({ status: 0 })
  await expect(membershipService.getPinStatus()).rejects.toMatchObject({ status: 0 })
})

test('payments by QRIS come with their texts', async () => {
  answer({ status: 1, data: [{ status: 'VOID', payment_amount: 15000, payment_time: '' }, { status: 'success' }] })
  expect(await orvelpayService.history({ limit: 10, offset: 20, status: 'pending' })).toMatchObject([
    { status_text: 'Transaksi gagal', price_text: 'Rp 15.000', timestamp: '-' },
    { status_text: 'Transaksi tidak diketahui', price_text: '-' },
  ])
  expect(asked).toEqual(['orvelpayQrisHistories/10/20?status=pending'])
  answer({ status: 1, data: [] })
  expect(await orvelpayService.getCredential()).toBeNull()
})

test('homecoming trips are sorted by direction, with their times as text', async () => {
  const departure = { date_of_departure: '2025-03-28', hour_of_departure: '07:30 PM' }
  const trip = (type: string, quota_available?: number | string | null) => ({
    id: 1,
    code: 'A',
    type,
    quota_available,
    passenger_departure_schedule: departure,
  })
  const { firstListSchedule, secondListSchedule } = parseScheduleList([
    trip('departure', 5),
    trip('Departure'),
    trip('return', 0),
    trip('return', null),
    trip('return'),
  ])
  expect(firstListSchedule).toMatchObject([
    { scheduleTime: '28 Mar 2025 - 19:30 WIB', isEmpty: false, scheduleType: 'first' },
  ])
  expect(secondListSchedule.map(({ isEmpty }) => isEmpty)).toEqual([true, true, false])
  answer({ status: 1, data: null })
  expect(await mbbvService.getSchedule()).toEqual({ firstListSchedule: [], secondListSchedule: [] })
})
