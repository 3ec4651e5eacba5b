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
  type Kept = [print: string, unanswered: Try<Key>]
  const read = () => appStorage.get<Kept[]>(StorageKeys.lostTries) ?? []
  const write = (tries: Kept[]) => appStorage.set(StorageKeys.lostTries, tries.slice(-MOST))
  const others = (wish: string) => {
    const print = rodanaPrint(wish)
    return read().filter(([known]) => known !== print)
  }
  return {
    get: (wish) => read().find(([known]) => known === rodanaPrint(wish))?.[1],
    set: (wish, unanswered) => write([...others(wish), [rodanaPrint(wish), unanswered]]),
    delete: (wish) => write(others(wish)),
  }
}
