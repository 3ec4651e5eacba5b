/** What anybody is told who had no answer to something that changes: a second try is safe, but may be needless. */
export const unheardOf = (page = 'Aktivitas') => `Terjadi kesalahan jaringan. Cek "${page}" dulu sebelum mencoba lagi.`

/** So long a second try may be meant as the first one. Some people apply for a credit in between. */
const SAME_WISH = 30 * 60_000
/** So long nobody has to be asked who has stayed where the first try was sent. */
const SAME_MOMENT = 5 * 60_000

export interface Try<Key> {
  key: Key
  /** When it was first sent. A later try may have been refused: this one may have been done. */
  since: number
  /** When it was last sent. */
  time: number
  /** How many pages the person had turned to by then. */
  place: number
}

/** Where tries wait for their answer, by what was wished for. */
export interface Tries<Key> {
  get: (wish: string) => Try<Key> | undefined
  set: (wish: string, unanswered: Try<Key>) => unknown
  delete: (wish: string) => unknown
}

/** Asks whether somebody wants another one, beside the one that was first sent at this time. */
export type AskWhich = (time: number) => Promise<boolean>

/** As the person's own clock said it. */
export const clockTime = (time: number | string) => new Date(time).toTimeString().slice(0, 5).replace(':', '.')

/** `bought` names what costs something, with its price: one more costs that again. */
export const whichOne = (time: number, bought = '') =>
  `${bought && `${bought}\n\n`}Yang kamu kirim pukul ${clockTime(time)} mungkin sudah berhasil. Lanjutkan yang itu, atau ${bought ? 'bayar' : 'buat'} satu lagi?`

/**
 * Remembers tries until they are answered: the next try of the same wish, from whichever page, goes out under the same key,
 * and whoever answers tells what came of the first. `isOver` says whether a failure ends a try; once an answer is missing
 * (`isOpen`), a no may be meant for the second one only.
 */
export function lostTries<Key>(
  newKey: () => Key,
  isOver: (error: unknown, isOpen: boolean) => boolean,
  tries: Tries<Key> = new Map(),
) {
  const find = (wish: string) => {
    const earlier = tries.get(wish)
    return earlier && Date.now() - earlier.time < SAME_WISH ? earlier : undefined
  }
  const questions = new Map<string, Promise<boolean>>()
  return {
    /** Whether an answer is missing, or still on its way: an earlier try may have been done. */
    isOpen: (wish: string) => Boolean(find(wish)),
    /**
     * For what may as well be another one: whether the next try continues an earlier one. Nobody is asked who tries again at
     * once, from the same page or the one that tells of the failure.
     */
    continues(wish: string, place: number, isAnother: AskWhich): Promise<boolean> {
      const earlier = find(wish)
      const hasStayed = earlier && place - earlier.place <= 1 && Date.now() - earlier.time < SAME_MOMENT
      if (!earlier || hasStayed) return Promise.resolve(Boolean(earlier))
      const answer =
        questions.get(wish) ??
        isAnother(earlier.since)
          .then((another) => {
            if (another) tries.delete(wish)
            // Said once, it holds for the request that follows, however long that took to read.
            else tries.set(wish, { ...earlier, time: Date.now(), place })
            return !another
          })
          .finally(() => questions.delete(wish))
      questions.set(wish, answer)
      return answer
    },
    async send<Answer>(wish: string, send: (key: Key) => Promise<Answer>, place = 0): Promise<Answer> {
      const earlier = find(wish)
      const time = Date.now()
      const sent = { key: earlier?.key ?? newKey(), since: earlier?.since ?? time, time, place }
      // Before it goes out: whoever waits in vain may close the app.
      tries.set(wish, sent)
      try {
        const answer = await send(sent.key)
        tries.delete(wish)
        return answer
      } catch (error) {
        // Of a double tap, the first no has ended both. A yes to the second ends the first as well.
        if (isOver(error, Boolean(earlier && find(wish)))) tries.delete(wish)
        else if (earlier) tries.set(wish, sent)
        throw error
      }
    },
  }
}
