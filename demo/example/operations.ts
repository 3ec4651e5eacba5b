import type { ExampleNote, exampleEndpoints } from '@/data/endpoints/example'
import { required } from '../server/checks'
import { handlers } from '../server/define'
import { newId, part, state } from '../server/state'

declare module '../server/state' {
  interface State {
    /** By person. */
    exampleNotes: Map<number, ExampleNote[]>
  }
}

part('exampleNotes', () => new Map())

const notesOf = (person: number) => state.exampleNotes.get(person) ?? []

export const exampleHandlers = handlers<typeof exampleEndpoints>()({
  getExampleNotes: ({ user }) => notesOf(user.id),

  addExampleNote: ({ user, body }) => {
    const note = { id: newId(), text: required(body.text, 'Catatan', 100) }
    state.exampleNotes.set(user.id, [...notesOf(user.id), note])
    return note
  },
})
