import { isHeld } from '@/data/queue'
import type { HttpRequest } from '@/data/request/types'
import { loadingAction } from '@/data/store/actions'

/** Nobody presses anything while this work is going on. */
export const blocking =
  <Input extends unknown[], Result>(work: (...input: Input) => Promise<Result>) =>
  async (...input: Input): Promise<Result> => {
    loadingAction.show()
    try {
      return await work(...input)
    } finally {
      loadingAction.hide()
    }
  }

/** Milliseconds until a request is given up. What holds people where they are gives up before they do. */
const TIMEOUT = { held: 20_000, heldByUpload: 60_000, unnoticed: 150_000 }

/** For a question that nothing blocks for yet, although somebody waits for its answer. */
export const IMPATIENT = { timeout: TIMEOUT.held } as const

export function timeoutOf({ timeout, fetchOptions }: Partial<HttpRequest> = {}): number {
  if (timeout) return timeout
  if (!isHeld()) return TIMEOUT.unnoticed
  return typeof fetchOptions?.body === 'object' ? TIMEOUT.heldByUpload : TIMEOUT.held
}

/** For a race with a request whose answer isn't essential: so long people wait for it. */
export const patience = (time = 5000) => new Promise<undefined>((resolve) => setTimeout(resolve, time))

/** As `blocking`, for what a page only wants to know: a slow answer keeps nobody on it for long. */
export const blockingAtFirst =
  <Input extends unknown[], Result>(work: (...input: Input) => Promise<Result>) =>
  (...input: Input): Promise<Result> => {
    const result = work(...input)
    blocking(() => Promise.race([result, patience()]))().catch(() => {})
    return result
  }
