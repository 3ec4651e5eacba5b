import { examples } from '../server/asking'

examples({
  addExampleNote: { text: 'Ganti oli' },
})
