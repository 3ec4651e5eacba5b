import { getPinActivity, getPinStatus } from './pin'

test('a missing PIN may be told as text', async () => {
  globalThis.fetch = async () => Response.json({ status: 1, data: { status: '-1' } })
  await expect(getPinActivity()).resolves.toEqual({ status: -1 })
})

test('a blocked PIN is an answer, a refusal without details is not', async () => {
  globalThis.fetch = async () => Response.json({ status: 0, data: { title: 'Terkunci' } })
  await expect(getPinStatus()).resolves.toMatchObject({ data: { title: 'Terkunci' } })
  globalThis.fetch = async () => Response.json({ status: 0 })
  await expect(getPinStatus()).rejects.toMatchObject({ status: 0 })
})
