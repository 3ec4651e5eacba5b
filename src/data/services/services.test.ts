import { FETCH } from '@/data/fetch'
import { appService } from '@/data/services/appService'
import { bookingService, generateEmergencyBookingData } from '@/data/services/bookingService'
import { membershipService } from '@/data/services/membershipService'
import { voucherService } from '@/data/services/voucherService'
import { store } from '@/data/store'
import { dataOrNone } from './answer'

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

test('there is none only where the backend says so', async () => {
  const look = (body: object) => {
    answer(body)
    return dataOrNone(FETCH.motorIsBooking({}, { engine_number: 'E7' }))
  }
  expect(await look({ status: 1, data: { booking_number: 'B1' } })).toEqual({ booking_number: 'B1' })
  expect(await look({ status: 0, data: { errorType: 'NOT_FOUND' } })).toBeNull()
  await expect(look({ status: 0, msg: 'GANGGUAN' })).rejects.toMatchObject({ msg: 'GANGGUAN' })
})

test('the lists of years begin where the settings say', async () => {
  answer({ status: 1, data: { motorStart: 2005 } })
  expect(await appService.getRemoteConfig()).toEqual({ motorStart: 2005 })
  expect(store.getState().global.motorYearStart).toBe(2005)
})

test('ids stay inside their operation', async () => {
  answer({ status: 1, data: { id: 1 } })
  await bookingService.getBookingDetail('../deleteUser')
  await voucherService.getVoucherMerchant(undefined, -6.2, 106.8)
  expect(asked).toEqual([
    'getBookingDetail/..%2FdeleteUser',
    'merchantGroup?category_id=&region_id=&personalization=1&keywords=&lat=-6.2&lon=106.8',
  ])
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
