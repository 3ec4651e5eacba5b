import { get, post } from './define'

export interface ExampleNote {
  id: number
  text: string
}

export const exampleEndpoints = {
  getExampleNotes: get<ExampleNote[]>(),
  addExampleNote: post<ExampleNote, { text: string }>({ adds: true, resultPage: 'Catatan' }),
}
