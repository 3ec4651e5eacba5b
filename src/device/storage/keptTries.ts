import { rodanaPrint } from '@/device/storage/crypto'
import { appStorage, StorageKeys } from '@/device/storage/storage'
import type { Tries, Try } from '@/helpers/lostTries'

/** Nobody has more of them open; older ones are forgotten. */
const MOST = 20

/**
 * Tries that outlive the app: whoever closes it for want of an answer doesn't pay twice after the next start. Of what was
 * wished for, the phone keeps a print that only this installation can make.
 */
export function keptTries<Key>(): Tries<Key> {
  const read = () => appStorage.get<[print: string, unanswered: Try<Key>][]>(StorageKeys.lostTries) ?? []
  const write = (wish: string, unanswered?: Try<Key>) => {
    const print = rodanaPrint(wish)
    const others = read().filter(([known]) => known !== print)
    appStorage.set(StorageKeys.lostTries, (unanswered ? [...others, [print, unanswered]] : others).slice(-MOST))
  }
  return {
    get: (wish) => read().find(([known]) => known === rodanaPrint(wish))?.[1],
    set: write,
    delete: (wish) => write(wish),
  }
}
