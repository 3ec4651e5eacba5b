/** What anybody is told who had no answer to something that changes: a second try is safe, but may be needless. */
export const UNHEARD = 'Terjadi kesalahan jaringan. Cek "Aktivitas" dulu sebelum mencoba lagi.'

/** So long a second try may be meant as the first one. Some people apply for a credit in between. */
const SAME_WISH = 30 * 60_000

interface Try<Key> {
  key: Key
  time: number
}

/**
 * Remembers tries whose answers got lost, by what was wished for: the next try of the same wish, from whichever page, goes
 * out under the same key, and whoever answers tells what came of the first. An answer ends it, whether a yes or a no.
 */
export function lostTries<Key>(newKey: () => Key, isLost: (error: unknown) => boolean) {
  const tries = new Map<string, Try<Key>>()
  return {
    async send<Answer>(wish: string, send: (key: Key) => Promise<Answer>): Promise<Answer> {
      const earlier = tries.get(wish)
      const key = earlier && Date.now() - earlier.time < SAME_WISH ? earlier.key : newKey()
      tries.delete(wish)
      try {
        return await send(key)
      } catch (error) {
        if (isLost(error)) tries.set(wish, { key, time: Date.now() })
        throw error
      }
    },
  }
}
