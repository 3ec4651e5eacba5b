import { getHistoryPoint } from './points'

test('movements of no points are left out', async () => {
  const points = [0, '0', -5, '-5', 10, '10', 'abc', undefined]
  globalThis.fetch = async () => Response.json({ status: 1, data: points.map((point) => ({ point })) })
  const { data } = await getHistoryPoint()
  expect(data.map(({ point }: { point?: unknown }) => point)).toEqual([10, '10', 'abc', undefined])
})
