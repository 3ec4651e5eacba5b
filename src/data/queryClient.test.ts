import { FETCH } from '@/data/fetch'
import { rodanaQueryClient } from '@/data/queryClient'

const { retry } = rodanaQueryClient.getDefaultOptions().queries ?? {}

/** How often a query asks until it gives up. */
async function tries(answer: () => Promise<Response>) {
  const asked = jest.fn(answer)
  globalThis.fetch = asked
  const query = { queryKey: [answer], queryFn: () => FETCH.getBanner({ timeout: 20 }), retry, retryDelay: 0 }
  await expect(rodanaQueryClient.fetchQuery(query)).rejects.toBeDefined()
  return asked.mock.calls.length
}

test.each<[string, () => Promise<Response>, number]>([
  ['a lost connection', () => Promise.reject(new TypeError('Failed to fetch')), 3],
  ['a server in trouble', async () => Response.json({ msg: 'x' }, { status: 503 }), 3],
  ['a gateway in trouble', async () => new Response('<h1>Bad Gateway</h1>', { status: 502 }), 3],
  ['a refusal', async () => Response.json({ status: 0, msg: 'x' }), 1],
  ['an address that is gone', async () => Response.json({}, { status: 404 }), 1],
  ['an answer that takes too long', () => new Promise(() => {}), 1],
])('%s is asked again as often as it helps', async (_, answer, times) => {
  expect(await tries(answer)).toBe(times)
})
