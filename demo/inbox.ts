import type { inboxEndpoints } from '@/data/endpoints/inbox'
import { handlers, refuse } from './define'
import { PEOPLE } from './people'
import { part, state } from './state'

declare module './state' {
  interface State {
    /** People with messages that they haven't read. */
    unread: Set<number>
  }
}

part('unread', () => new Set([PEOPLE.budi, PEOPLE.dewi]))

export const inboxHandlers = handlers<typeof inboxEndpoints>({
  /** With nothing unread it fails: that is how the app learns of it. */
  checkInbox: ({ user }) => {
    if (!state.unread.has(user.id)) throw refuse('Tidak ada pesan baru')
    return null
  },
})
