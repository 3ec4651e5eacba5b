import type { Endpoint } from '@/data/endpoints/define'
import { navigationRef } from '@/data/navigation/root'
import { lookForNews } from '@/data/queries/queryClient'
import { askModal } from '@/data/queue'
import type { Failure } from '@/data/records/reply'
import { store } from '@/data/store'
import { keptTries } from '@/device/storage/keptTries'
import { lostTries, unheardOf, whichOne } from '@/helpers/lostTries'
import { isFromGateway } from './exchange'
import { getIdentityKey } from './headers'
import { getAuthToken } from './token'
import type { RequestFunction } from './types'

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

const triesOf = ({ isPrivate }: Endpoint) => (isPrivate ? privateTries : tries)

/** What is wished for, by which a second try is known. The next person's wishes are their own. */
function wishOf(name: string, endpoint: Endpoint, body: unknown, suffix?: unknown, occasion?: unknown) {
  const { adds, changes = adds, wish = name } = endpoint
  const content = Array.isArray(changes) ? changes.map((field: string) => read(body, field.split('.'))) : body
  // Signed in anew, somebody still wishes the same.
  const person = store.getState().userFlow.profile?.id ?? getAuthToken()
  return JSON.stringify([person, wish, suffix, occasion, content])
}

/** The open pages, the one in front last. That of the PIN opens anew for every try. */
const openPages = () =>
  (navigationRef.isReady() ? navigationRef.getRootState() : undefined)?.routes.flatMap(({ name, key }) =>
    name === 'KiravaPin' ? [] : key,
  ) ?? ['']

/** Only who says so wants another one, and pays for it. */
async function isAnother(time: number) {
  let another = false
  await askModal({
    title: 'Yang tadi atau satu lagi?',
    text: whichOne(time),
    buttonYes: 'Lanjutkan',
    buttonNo: 'Satu Lagi',
    onButtonPressNo: () => {
      another = true
    },
  })
  return another
}

/** Whether an earlier try of this still waits for its answer, and may have been done. */
export const isOpenTry = (name: string, endpoint: Endpoint, body: unknown) =>
  triesOf(endpoint).isOpen(wishOf(name, endpoint, body))

const continuesTry = (endpoint: Endpoint, wish: string) => triesOf(endpoint).continues(wish, openPages(), isAnother)

/** Whether one more of what it `adds` continues such a try: the person says, unless it is plain. */
export const isSecondTry = (name: string, endpoint: Endpoint, body: unknown) =>
  continuesTry(endpoint, wishOf(name, endpoint, body))

/** For what must not count twice: a second try after a lost answer goes out under the key of the first. */
export const sendOnce =
  (name: string, endpoint: Endpoint, send: RequestFunction): RequestFunction =>
  async (options, body, suffix) => {
    const { seenIn = 'Aktivitas', isPrivate } = endpoint
    const wish = wishOf(name, endpoint, body, suffix, options?.occasion)
    // Anything else leaves at once, with the session of this moment.
    if (endpoint.adds) await continuesTry(endpoint, wish)
    const sent = triesOf(endpoint).send(
      wish,
      (key) =>
        send(
          { ...options, seenIn: isPrivate ? undefined : seenIn, header: { ...options?.header, ...key } },
          body,
          suffix,
        ),
      openPages().at(-1),
    )
    // Whether it was done, the open pages show.
    sent.catch((error) => {
      if (mayBeDone(error)) void lookForNews()
    })
    return sent
  }
