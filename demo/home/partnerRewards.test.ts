import { reset } from '../server/state'
import { sendRequest, submitPage, tokenOf } from '../server/testing'
import { usableVouchers } from '../voucher/userVouchers'
import { PEOPLE, type Person } from '../world/people'
import { availablePoints } from '../world/points'

const CINEMA = 802
const HOTEL = 803

const budi = { id: PEOPLE.budi } as Person
const holdings = () => ({ points: availablePoints(budi.id), vouchers: usableVouchers(budi).length })

/** Opens the partner's page as Budi. Returns a function that exchanges points there, and his token. */
async function openPage() {
  const token = tokenOf('budi')
  const { url } = (await sendRequest('getWebViewTada', {}, { token })).data.raw_pure
  const code = new URL(url).searchParams.get('code')
  const exchange = async (reward: number, key: string) =>
    (await submitPage(url, JSON.stringify({ code, reward, key }))).json()
  return { token, exchange }
}

beforeEach(() => reset())

test('a reward costs its points and arrives as a voucher, once for each idempotency key', async () => {
  const { exchange } = await openPage()
  const before = holdings()
  const first = await exchange(CINEMA, 'one')
  expect(first).toMatchObject({ title: 'Berhasil Ditukar', balance: before.points - 1800 })
  expect(await exchange(CINEMA, 'one')).toEqual(first)
  expect(holdings()).toEqual({ points: before.points - 1800, vouchers: before.vouchers + 1 })
  await exchange(CINEMA, 'two')
  expect(holdings()).toEqual({ points: before.points - 3600, vouchers: before.vouchers + 2 })
})

test('nothing is exchanged with too few points, or after the user has signed out', async () => {
  const { exchange, token } = await openPage()
  const before = holdings()
  expect(await exchange(HOTEL, 'one')).toMatchObject({ title: 'Belum Bisa Ditukar', balance: before.points })
  await sendRequest('logout', {}, { token })
  expect(await exchange(CINEMA, 'two')).toMatchObject({ title: 'Sesi Sudah Berakhir' })
  expect(holdings()).toEqual(before)
})
