import { FETCH } from '@/data/fetch'
import { dataOrNull } from '@/data/request/answer'

test('dataOrNull returns null only when the backend answers that there is no record', async () => {
  const request = (body: object) => {
    globalThis.fetch = async () => Response.json(body)
    return dataOrNull(FETCH.motorIsBooking({}, { engine_number: 'E7' }))
  }
  expect(await request({ status: 1, data: { booking_number: 'B1' } })).toEqual({ booking_number: 'B1' })
  for (const none of [{ status: 0, msg: 'Belum ada' }, { status: 1 }, { status: 1, data: [] }, { status: 1, data: {} }])
    expect(await request(none)).toBeNull()
  await expect(request({ status: -4, msg: 'GANGGUAN' })).rejects.toMatchObject({ msg: 'GANGGUAN' })
})
