import { puzzles } from '@/ui/pictures/generated/puzzles'
import { fitsSlot } from './puzzle'

test.each(puzzles)('the piece of $background fits three points around $slot', ({ slot }) => {
  const fits = [-4, -3, 0, 3, 4].map((aside) => fitsSlot(slot + aside, slot))
  expect(fits).toEqual([false, true, true, true, false])
})
