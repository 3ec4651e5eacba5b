import { part, state } from './state'

interface Answered {
  /** What was asked, as text. */
  asked: string
  answer: Promise<unknown>
}

declare module './state' {
  interface State {
    /** What came of requests that may be repeated, by who asked and under which key. */
    answered: Map<string, Answered>
  }
}
part('answered', () => new Map())

interface Question {
  /** The token of whoever asks; there may be none. */
  token?: string
  key: string | null
  body: unknown
}

/**
 * Does once what is asked for more than once: the same request again, which tells by its key, gets the first answer. In
 * other words than the first time it is done anew where `revise` knows how. A refusal leaves it to be done.
 */
export async function once(
  { token, key, body }: Question,
  operate: () => Promise<unknown>,
  revise?: (first: unknown) => Promise<unknown>,
): Promise<unknown> {
  if (!key) return operate()
  const asked = JSON.stringify(body)
  // Keys can be guessed. Without a token, only who knows everything that was sent learns what came of it.
  const name = `${token ?? asked} ${key}`
  const earlier = state.answered.get(name)
  const again = (first: unknown) => (revise && earlier?.asked !== asked ? revise(first) : first)
  const answer = earlier ? earlier.answer.then(again, operate) : operate()
  state.answered.set(name, { asked, answer })
  try {
    return await answer
  } catch (refusal) {
    if (earlier) state.answered.set(name, earlier)
    else state.answered.delete(name)
    throw refusal
  }
}
