import type { Failure } from '@/data/records/reply'
import { getIdentityKey } from './headers'

/** How long a second try may be meant as the first one. */
const SAME_INTENT = 5 * 60_000

const UNREADABLE = ['content-type', 'content', 'too-long']

/** No answer, or none that can be read: what was asked for may have been done. */
export const isLost = ({ status, type = '' }: Failure) => !(Number(status) < 500) || UNREADABLE.includes(type)

/**
 * For what nobody wants to pay twice: asked again after its answer got lost, a request goes out under the key of the
 * first try, and the backend tells what came of that one. `intent` names what there must not be two of; with everything
 * else changed it is still the same, and what the answer says counts.
 */
export function sendOnce<Body, Result>(send: (body: Body, header: Record<string, string>) => Promise<Result>) {
  let lost: { intent: string; header: Record<string, string>; time: number } | undefined
  return async (body: Body, intent: unknown = body): Promise<Result> => {
    const text = JSON.stringify(intent)
    const isAgain = lost?.intent === text && Date.now() - lost.time < SAME_INTENT
    const header = isAgain && lost ? lost.header : getIdentityKey()
    lost = undefined
    try {
      return await send(body, header)
    } catch (error) {
      if (isLost(error as Failure)) lost = { intent: text, header, time: Date.now() }
      throw error
    }
  }
}
