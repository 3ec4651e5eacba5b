import { type Earlier, envelopeOf } from './define'
import { remember } from './state'

interface Answered {
  /** What was asked, as text. */
  asked: string
  answer: unknown
}

const memory = remember({
  /** What came of requests that may be repeated, by who asked and under which key; nothing of those that were refused. */
  answered: () => new Map<string, Promise<Answered | undefined>>(),
})

interface Question {
  /** The token of whoever asks, and the person whose it is; there may be none. */
  token?: string
  person?: number
  key: string
  body: unknown
  phone?: string
}

/**
 * Does once what is asked for more than once: the same request again, which tells by its key, is operated with what came of
 * the first one, as soon as that is through. What was refused counts for nothing.
 */
export async function once(
  { token, person, key, body, phone }: Question,
  operate: (earlier?: Earlier) => Promise<unknown>,
): Promise<unknown> {
  const asked = JSON.stringify(body)
  // Keys can be guessed. Without a token, only the phone that knows everything that was sent learns what came of it.
  const name = `${token ?? `${phone} ${asked}`} ${key}`
  // Whoever has signed in anew meanwhile is known all the same, and so is who can't sign in any more.
  const names = person === undefined ? [name] : [`person ${person} ${key}`, name]
  const earlier = names.map((one) => memory.answered.get(one)).find(Boolean)
  const answering = async (): Promise<Answered> => {
    const first = await earlier
    const isSame = first?.asked === asked
    return { asked, answer: await operate(first && { answer: envelopeOf(first.answer), isSame }) }
  }
  const answered = answering()
  for (const one of names)
    memory.answered.set(
      one,
      answered.catch(() => earlier),
    )
  return (await answered).answer
}
