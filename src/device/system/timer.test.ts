import { fetchTransaction } from '@/device/apps/walletServer'
import { qiscus } from '@/device/messages/chat'
import { countdownTo } from './timer'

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

test('a countdown takes no longer if the user sets the clock of the phone back', () => {
  jest.useFakeTimers()
  const [onTick, onEnd] = [jest.fn(), jest.fn()]
  countdownTo(Date.now() + 60_000, onTick, onEnd)
  jest.advanceTimersByTime(10_000)
  jest.setSystemTime(Date.now() - 5 * 3_600_000)
  jest.advanceTimersByTime(10_000)
  expect(onTick).toHaveBeenLastCalledWith(41)
  jest.advanceTimersByTime(41_000)
  expect(onEnd).toHaveBeenCalled()
  jest.useRealTimers()
})
