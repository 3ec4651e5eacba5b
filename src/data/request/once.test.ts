import { sendOnce } from './once'

const CUT = { status: 0, type: 'content' }

test.each<[string, unknown, number]>([
  ['no answer', { message: 'Terjadi kesalahan jaringan' }, 1],
  ['half an answer', CUT, 1],
  ['a gateway in trouble', { status: 502 }, 1],
  ['a refusal', { status: 0, msg: 'Stok habis' }, 2],
])('after %s the next try is the same or a new one', async (_, failure, keys) => {
  const sent: string[] = []
  const buy = sendOnce(async (_body: object, header) => {
    sent.push(JSON.stringify(header))
    if (sent.length === 1) throw failure
  })
  await buy({ id: 1 }).catch(() => {})
  await buy({ id: 1 })
  expect(new Set(sent).size).toBe(keys)
})

test('another purchase is no second try', async () => {
  const sent: string[] = []
  const buy = sendOnce(async (_body: object, header) => {
    sent.push(JSON.stringify(header))
    throw CUT
  })
  for (const id of [1, 2]) await buy({ id }).catch(() => {})
  expect(new Set(sent).size).toBe(2)
})
