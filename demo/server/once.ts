import type { Call, Reply } from './define'
import { part, state } from './state'

declare module './state' {
  interface State {
    /** What was answered to requests that may be repeated, by person and key. */
    answers: Map<string, unknown>
  }
}
part('answers', () => new Map())

/** Done once: the same request again, which tells by its key, gets the first answer. A refusal leaves it to be done. */
export const once =
  <Body, Answer>(operation: (call: Call<Body>) => Answer | Reply) =>
  (call: Call<Body>): Answer | Reply => {
    const key = call.headers.get('identity-key')
    if (!key) return operation(call)
    const name = `${call.user.id} ${key}`
    if (!state.answers.has(name)) state.answers.set(name, operation(call))
    return state.answers.get(name) as Answer | Reply
  }
