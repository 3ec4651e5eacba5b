/** What anybody is told who had no answer to something that changes: a second try is safe, but may be needless. */
export const unheardOf = (page = 'Aktivitas') => `Terjadi kesalahan jaringan. Cek "${page}" dulu sebelum mencoba lagi.`

/** So long a second try may be meant as the first one. Some people apply for a credit in between. */
const SAME_WISH = 30 * 60_000

export interface Try<Key> {
  key: Key
  time: number
}

/** Where tries wait for their answer, by what was wished for. */
export interface Tries<Key> {
  get: (wish: string) => Try<Key> | undefined
  set: (wish: string, unanswered: Try<Key>) => unknown
  delete: (wish: string) => unknown
}

/**
 * Remembers tries until they are answered: the next try of the same wish, from whichever page, goes out under the same key,
 * and whoever answers tells what came of the first. An answer ends it, whether a yes or a no.
 */
export function lostTries<Key>(newKey: () => Key, isLost: (error: unknown) => boolean, tries: Tries<Key> = new Map()) {
  const find = (wish: string) => {
    const earlier = tries.get(wish)
    return earlier && Date.now() - earlier.time < SAME_WISH ? earlier : undefined
  }
  return {
    /** Whether the next try counts as an earlier one. */
    isOpen: (wish: string) => Boolean(find(wish)),
    async send<Answer>(wish: string, send: (key: Key) => Promise<Answer>): Promise<Answer> {
      const key = find(wish)?.key ?? newKey()
      // Before it goes out: whoever waits in vain may close the app.
      tries.set(wish, { key, time: Date.now() })
      try {
        const answer = await send(key)
        tries.delete(wish)
        return answer
      } catch (error) {
        if (!isLost(error)) tries.delete(wish)
        throw error
      }
    },
  }
}
