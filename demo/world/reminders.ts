import { notify, type PushContent } from '../outside/push'
import { clock, HOUR, onTick } from '../server/clock'
import { createPrivateState, state } from '../server/state'
import { dayIn } from './days'

/** Reminders are sent at nine, so that they don't wake the users up. */
const NINE = 9 * HOUR
const lastReminderDay = () => dayIn(0, clock.now() - NINE)

const memory = createPrivateState({
  /** The last day on which reminders were sent. */
  remindedOn: lastReminderDay,
})

const morningListeners: (() => void)[] = []

/** Runs a function every day at nine: for reminders, and for what expires or is given out daily. */
export const eachMorning = (listener: () => void) => void morningListeners.push(listener)

/**
 * Sends a reminder that doesn't open a page by itself. It replaces an earlier one with the same title in the inbox.
 * With `isOpen`, it also leaves the inbox as soon as there is nothing left to do, or the day is over.
 */
export function remind(person: number, content: PushContent, isOpen?: () => boolean) {
  const day = dayIn()
  state.messages = state.messages.filter((message) => message.person !== person || message.title !== content.title)
  notify(person, content, { isQuiet: true, isStillRelevant: isOpen && (() => dayIn() === day && isOpen()) })
}

onTick(() => {
  if (memory.remindedOn === lastReminderDay()) return
  memory.remindedOn = lastReminderDay()
  for (const listener of morningListeners) listener()
})
