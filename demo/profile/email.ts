import type { profileEndpoints } from '@/data/endpoints/profile'
import { sendMessage } from '../outside/outbox'
import { actions } from '../server/actions'
import { handlers, refuse } from '../server/define'
import { part, state } from '../server/state'

declare module '../server/state' {
  interface State {
    /** People who were sent a mail to confirm their address, by id, with the address it went to. */
    emailsToConfirm: Map<number, string>
  }
}

part('emailsToConfirm', () => new Map())

export const emailHandlers = handlers<typeof profileEndpoints>()({
  emailVerification: ({ user }) => {
    if (!user.email) throw refuse('Lengkapi email kamu terlebih dahulu')
    if (user.emailVerified) throw refuse('Email kamu sudah terverifikasi')
    state.emailsToConfirm.set(user.id, user.email)
    sendMessage({
      channel: 'email',
      to: user.email,
      subject: 'Verifikasi email kamu',
      text: `Halo ${user.name}, buka tautan di email ini untuk memverifikasi alamat email kamu.`,
    })
  },
})

actions('E-mail addresses to confirm', () =>
  state.people
    .filter(({ id, email }) => email && state.emailsToConfirm.get(id) === email)
    .map((person) => ({
      title: person.email,
      about: `${person.name} has got a mail with a link`,
      actions: [
        {
          label: 'Open the link',
          run: () => {
            person.emailVerified = true
            state.emailsToConfirm.delete(person.id)
          },
        },
      ],
    })),
)
