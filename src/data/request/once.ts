import type { Endpoint } from '@/data/endpoints/define'
import type { Failure } from '@/data/records/reply'
import { sessionNumber } from '@/data/session'
import { isGatewayTalk } from './exchange'
import { getIdentityKey } from './headers'
import type { RequestFunction } from './verbs'

/** So long a second try may be meant as the first one. Some people apply for a credit in between. */
const SAME_WISH = 30 * 60_000

const UNHEARD = 'Terjadi kesalahan jaringan. Cek "Aktivitas" dulu sebelum mencoba lagi.'
const UNREADABLE = ['content-type', 'content', 'too-long']

/** No answer, or none that can be read: what was asked for may have been done. */
export const isLost = ({ status, type = '' }: Failure) => !(Number(status) < 500) || UNREADABLE.includes(type)

/** What anybody is told who had no answer to something that changes: a second try is safe, but may be needless. */
export const unheard = (failure: Failure): Failure => ({
  ...failure,
  // With it the words would pass for those of a gateway.
  type: isGatewayTalk(failure) ? undefined : failure.type,
  message: UNHEARD,
  msg: UNHEARD,
})

interface Try {
  key: ReturnType<typeof getIdentityKey>
  time: number
}

/** The tries whose answers got lost, by what was wished for. They are the signed-in person's, and end with the session. */
const lost = new Map<string, Try>()
let session = 0

function lostTries() {
  if (session !== sessionNumber()) lost.clear()
  session = sessionNumber()
  return lost
}

/** What a field says; "items.id" gives the ids of all items. */
const read = (value: unknown, [name, ...rest]: string[]): unknown => {
  if (Array.isArray(value)) return value.map((item) => read(item, [name ?? '', ...rest]))
  const found = (value as Record<string, unknown> | null | undefined)?.[name ?? '']
  return rest.length ? read(found, rest) : found
}

/**
 * For what must not count twice: asked again after its answer got lost, from whichever page, it goes out under the key of
 * the first try, and the backend tells what came of that one. An answer ends the wish, whether it is a yes or a no.
 */
export const sendOnce =
  (name: string, { changes, wish = name }: Endpoint, send: RequestFunction): RequestFunction =>
  async (options, body, suffix) => {
    const content = Array.isArray(changes) ? changes.map((field: string) => read(body, field.split('.'))) : body
    const wanted = JSON.stringify([wish, suffix, options?.occasion, content])
    const tries = lostTries()
    const earlier = tries.get(wanted)
    const key = earlier && Date.now() - earlier.time < SAME_WISH ? earlier.key : getIdentityKey()
    tries.delete(wanted)
    const begun = session
    try {
      return await send({ ...options, isChange: true, header: { ...options?.header, ...key } }, body, suffix)
    } catch (error) {
      if (isLost(error as Failure) && begun === sessionNumber()) tries.set(wanted, { key, time: Date.now() })
      throw error
    }
  }
