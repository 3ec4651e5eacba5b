import { getPinStatus } from './pin'

test('a blocked PIN is an answer, a refusal without details is not', async () => {
  globalThis.fetch = async () => Response.json({ status: 0, data: { title: 'Terkunci' } })
  await expect(getPinStatus()).resolves.toMatchObject({ data: { title: 'Terkunci' } })
  globalThis.fetch = async () => Response.json({ status: 0 })
  await expect(getPinStatus()).rejects.toMatchObject({ status: 0 })
})
