import { type Earlier, envelopeOf } from './define'
import { remember } from './state'

interface Answered {
  /** What was asked, as text. */
  asked: string
  answer: Promise<unknown>
}

const memory = remember({
  /** What came of requests that may be repeated, by who asked and under which key. */
  answered: () => new Map<string, Answered>(),
})

interface Question {
  /** The token of whoever asks, and the person whose it is; there may be none. */
  token?: string
  person?: number
  key: string | null
  body: unknown
  phone?: string
}

/**
 * Does once what is asked for more than once: the same request again, which tells by its key, is operated with what came of
 * the first one. A refusal leaves it to be done.
 */
export async function once(
  { token, person, key, body, phone }: Question,
  operate: (earlier?: Earlier) => Promise<unknown>,
): Promise<unknown> {
  if (!key) return operate()
  const asked = JSON.stringify(body)
  // Keys can be guessed. Without a token, only the phone that knows everything that was sent learns what came of it.
  const name = `${token ?? `${phone} ${asked}`} ${key}`
  // Whoever has signed in anew meanwhile is known all the same.
  const names = person === undefined ? [name] : [name, `person ${person} ${key}`]
  const earlier = names.map((one) => memory.answered.get(one)).find(Boolean)
  const again = (first: unknown) => operate({ answer: envelopeOf(first), isSame: earlier?.asked === asked })
  const answer = earlier ? earlier.answer.then(again, () => operate()) : operate()
  const keep = (answered: Answered) => names.forEach((one) => void memory.answered.set(one, answered))
  keep({ asked, answer })
  try {
    return await answer
  } catch (refusal) {
    if (earlier) keep(earlier)
    else for (const one of names) memory.answered.delete(one)
    throw refusal
  }
}
