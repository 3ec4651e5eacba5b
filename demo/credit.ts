import type { creditEndpoints } from '@/data/endpoints/credit'
import { isOn } from './checks'
import { handlers } from './define'
import { part, state } from './state'

declare module './state' {
  interface State {
    /** Who wants to be reminded of installments. */
    installmentReminders: Set<number>
  }
}

part('installmentReminders', () => new Set())

export const creditHandlers = handlers<typeof creditEndpoints>({
  getToggleReminder: ({ user }) => ({ installment_reminder: state.installmentReminders.has(user.id) ? '1' : '0' }),
  postToggleReminder: ({ user, body }) => {
    if (isOn(body.installment_reminder)) state.installmentReminders.add(user.id)
    else state.installmentReminders.delete(user.id)
    return null
  },
})
