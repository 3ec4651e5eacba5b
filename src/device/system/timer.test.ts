import { fetchTransaction } from '@/device/apps/walletServer'
import { qiscus } from '@/device/messages/chat'

const WALLET = { authToken: '', refreshToken: '', sdkToken: '' }

test.each([
  ['the wallet', () => fetchTransaction(WALLET, '1')],
  ['the chat', () => qiscus.getTotalUnreadCount()],
])('a request to %s fails if the connection is lost in the middle of the answer', async (_name, send) => {
  jest.useFakeTimers()
  globalThis.fetch = async (_address, init) => {
    const lost = new ReadableStream({
      start: (body) => init?.signal?.addEventListener('abort', () => body.error(new DOMException('', 'AbortError'))),
    })
    return new Response(lost)
  }
  const answer = expect(send()).rejects.toThrow(/tidak dapat dihubungi/)
  await jest.advanceTimersByTimeAsync(30_000)
  await answer
  jest.useRealTimers()
})
