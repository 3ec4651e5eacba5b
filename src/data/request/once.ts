import type { Endpoint } from '@/data/endpoints/define'
import { lookForNews } from '@/data/queries/queryClient'
import type { Failure } from '@/data/records/reply'
import { store } from '@/data/store'
import { keptTries } from '@/device/storage/keptTries'
import { lostTries, unheardOf } from '@/helpers/lostTries'
import { isFromGateway } from './exchange'
import { getIdentityKey } from './headers'
import { getAuthToken } from './token'
import type { RequestFunction } from './verbs'

const UNREADABLE = ['content-type', 'content', 'too-long']

/** No answer, or none that can be read: what was asked for may have been done. */
export const isLost = ({ status, type = '' }: Failure) => !(Number(status) < 500) || UNREADABLE.includes(type)

/** Whether the backend itself said no. Any other failure says nothing about what was asked for. */
export const isRefusal = (failure: Failure | null | undefined) =>
  failure?.status === 0 && ![...UNREADABLE, 'encryption', 'session-ended'].includes(failure.type ?? '')

/** Whether the question itself still waits for its answer: asked again, it may get one. */
export const isUnanswered = (failure: Failure) => isLost(failure) || isFromGateway(failure)

/** The failure of a change that may have been made all the same. */
export const unheard = (failure: Failure, page: string): Failure => ({
  ...failure,
  message: unheardOf(page),
  msg: unheardOf(page),
})

/** What a field says; "items.id" gives the ids of all items. */
const read = (value: unknown, [name, ...rest]: string[]): unknown => {
  if (Array.isArray(value)) return value.map((item) => read(item, [name ?? '', ...rest]))
  const found = (value as Record<string, unknown> | null | undefined)?.[name ?? '']
  return rest.length ? read(found, rest) : found
}

const mayBeDone = (error: unknown) => isLost(error as Failure)
const tries = lostTries(getIdentityKey, mayBeDone, keptTries())
/** Passwords and PINs leave no trace on the phone. */
const privateTries = lostTries(getIdentityKey, mayBeDone)

/** What is wished for, by which a second try is known. The next person's wishes are their own. */
function wishOf(name: string, { changes, wish = name }: Endpoint, body: unknown, suffix?: unknown, occasion?: unknown) {
  const content = Array.isArray(changes) ? changes.map((field: string) => read(body, field.split('.'))) : body
  // Signed in anew, somebody still wishes the same.
  const person = store.getState().userFlow.profile?.id ?? getAuthToken()
  return JSON.stringify([person, wish, suffix, occasion, content])
}

/** Whether this, asked now, is a second try: the first one still waits for its answer, and may have been done. */
export const isSecondTry = (name: string, endpoint: Endpoint, body: unknown) =>
  (endpoint.isPrivate ? privateTries : tries).isOpen(wishOf(name, endpoint, body))

/** For what must not count twice: a second try after a lost answer goes out under the key of the first. */
export const sendOnce =
  (name: string, endpoint: Endpoint, send: RequestFunction): RequestFunction =>
  async (options, body, suffix) => {
    const { seenIn = 'Aktivitas', isPrivate } = endpoint
    const wanted = wishOf(name, endpoint, body, suffix, options?.occasion)
    const sent = (isPrivate ? privateTries : tries).send(wanted, (key) =>
      send(
        { ...options, seenIn: isPrivate ? undefined : seenIn, header: { ...options?.header, ...key } },
        body,
        suffix,
      ),
    )
    // Whether it was done, the open pages show.
    sent.catch((error) => {
      if (mayBeDone(error)) void lookForNews()
    })
    return sent
  }
