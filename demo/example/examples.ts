import { addExamples } from '../server/exampleHelpers'

addExamples({
  addExampleNote: { text: 'Ganti oli' },
})
