import { type News, notify } from '../outside/push'
import { clock, HOUR, meanwhile } from '../server/clock'
import { remember, state } from '../server/state'
import { dayIn } from './days'

/** Nobody wants to be woken. */
const NINE = 9 * HOUR
const latestMorning = () => dayIn(0, clock.now() - NINE)

const memory = remember({
  /** The last day on which people were reminded of things. */
  remindedOn: latestMorning,
})

const reminders: (() => void)[] = []

/** Does something every day at nine: reminders, and what lapses or is given out by the day. */
export const eachMorning = (due: () => void) => void reminders.push(due)

/**
 * Reminds somebody, without leading them away. What was said before isn't so any more, and leaves the inbox. What there is
 * to do leaves it as soon as that is no longer open, or the day is over.
 */
export function remind(person: number, news: News, isOpen?: () => boolean) {
  const day = dayIn()
  state.messages = state.messages.filter((known) => known.person !== person || known.title !== news.title)
  notify(person, news, { isQuiet: true, isStillSo: isOpen && (() => dayIn() === day && isOpen()) })
}

meanwhile(() => {
  if (memory.remindedOn === latestMorning()) return
  memory.remindedOn = latestMorning()
  for (const due of reminders) due()
})
