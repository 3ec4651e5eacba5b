import type { exampleEndpoints } from '@/data/endpoints/example'
import { required } from '../server/checks'
import { handlers } from '../server/define'
import { newId, part, state } from '../server/state'

declare module '../server/state' {
  interface State {
    exampleNotes: { id: number; text: string; owner: number }[]
  }
}

part('exampleNotes', () => [])

export const exampleHandlers = handlers<typeof exampleEndpoints>()({
  getExampleNotes: ({ user }) => state.exampleNotes.filter(({ owner }) => owner === user.id),

  addExampleNote: ({ user, body }) => {
    const note = { id: newId(), text: required(body.text, 'Catatan', 100), owner: user.id }
    state.exampleNotes.push(note)
    return note
  },
})
