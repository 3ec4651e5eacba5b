import { dotShift } from './Pagination'

const shifts = (count: number, maxLength: number) =>
  Array.from({ length: count }, (_, page) => dotShift(page, count, maxLength, 16, 24))

test.each([
  // 10 dots in a window of 88 on a row of 168: the ends stand still, between them the row follows.
  [10, 5, [0, 0, 4, -12, -28, -44, -60, -76, -80, -80]],
  [3, 3, [0, 4, 0]],
])('%i dots in a window of %i keep the current one in sight', (count, maxLength, expected) => {
  expect(shifts(count, maxLength).map((shift) => shift + 0)).toEqual(expected)
})
