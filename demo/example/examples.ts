import type { Examples } from '../server/asking'

export const exampleExamples: Examples = {
  addExampleNote: { text: 'Ganti oli' },
}
