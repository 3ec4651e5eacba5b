import { appStore, currentRouteAtom } from '@/data/atoms'
import { type EndpointBody, type EndpointName, type Endpoints, endpoints } from '@/data/endpoints'
import { type Endpoint, knownBy } from '@/data/endpoints/define'
import { lookForNews } from '@/data/queries/queryClient'
import { askModal } from '@/data/queue'
import type { Failure } from '@/data/records/reply'
import { store } from '@/data/store'
import { keptTries } from '@/device/storage/keptTries'
import { lostTries, whichOne } from '@/helpers/lostTries'
import { isRefusedFor, isUnanswered } from './errors'
import { getIdentityKey } from './headers'
import { getAuthToken } from './token'
import type { RequestFunction } from './types'

/**
 * Whether a failure settles a try. A refusal does, as long as no earlier answer is missing; after that only `TRY_OVER`, as the
 * refusal may be about what was corrected in the second try.
 */
const isOver = (error: unknown, isOpen: boolean) =>
  isOpen ? isRefusedFor(error, 'TRY_OVER') : !isUnanswered(error as Failure)
const tries = lostTries(getIdentityKey, isOver, keptTries())
/** Passwords and PINs leave no trace on the phone. */
const privateTries = lostTries(getIdentityKey, isOver)

const lineOf = (name: EndpointName): Endpoint => endpoints[name]
const triesOf = (name: EndpointName) => (lineOf(name).isPrivate ? privateTries : tries)

/** What is wished for, by which a second try is known. The next person's wishes are their own. */
function wishOf(name: EndpointName, body: unknown, suffix?: unknown, occasion?: unknown) {
  const line = lineOf(name)
  // Signed in anew, somebody still wishes the same.
  const person = store.getState().userFlow.profile?.id ?? getAuthToken()
  return JSON.stringify([person, line.wish ?? name, suffix, occasion, knownBy(line, body)])
}

/**
 * Counts the pages that were opened, to tell whether somebody tries again from the same one. It begins at the clock, so that
 * it also grows over a restart. The PIN's page doesn't count: it comes up with each try.
 */
let place = Date.now()
let page = ''
appStore.sub(currentRouteAtom, () => {
  const now = appStore.get(currentRouteAtom)
  if (now === page || now === 'KiravaPin') return
  page = now
  place += 1
})

/** Only who says so wants another one, and pays for it. */
const isAnother = (bought?: string) => async (time: number) => {
  let another = false
  await askModal({
    title: 'Yang tadi atau satu lagi?',
    text: whichOne(time, bought),
    buttonYes: 'Lanjutkan',
    buttonNo: 'Satu Lagi',
    onButtonPressNo: () => {
      another = true
    },
  })
  return another
}

type Content<Name extends EndpointName> = Partial<EndpointBody<Endpoints[Name]>>

/** Whether an earlier try of this still waits for its answer, and may have been done. */
export const isOpenTry = <Name extends EndpointName>(name: Name, content: Content<Name>) =>
  triesOf(name).isOpen(wishOf(name, content))

/**
 * Whether the next request of an operation that `adds` repeats an earlier one without an answer. The person is asked, unless it
 * is plain. `bought` names what costs something, with its price.
 */
export const isSecondTry = <Name extends EndpointName>(name: Name, content: Content<Name>, bought?: string) =>
  triesOf(name).continues(wishOf(name, content), place, isAnother(bought))

/** For what must not count twice: a second try after a lost answer goes out under the key of the first. */
export const sendOnce =
  (name: EndpointName, send: RequestFunction): RequestFunction =>
  async (options, body, suffix) => {
    const { adds, isPrivate, seenIn = isPrivate ? undefined : 'Aktivitas' } = lineOf(name)
    const wish = wishOf(name, body, suffix, options?.occasion)
    // Anything else leaves at once, with the session of this moment.
    if (adds) await triesOf(name).continues(wish, place, isAnother())
    const sendAs = (key: object) => send({ ...options, seenIn, header: { ...options?.header, ...key } }, body, suffix)
    const sent = triesOf(name).send(wish, sendAs, place)
    // It may have been done: the open pages load again and show it.
    sent.catch((error) => {
      if (isUnanswered(error)) void lookForNews()
    })
    return sent
  }
