import { deletionTerms } from './deletionTerms'

test.each([
  [[], 0],
  [['a'], 1],
  [['a', 'b', 'c'], 2],
])('adds the points that will be lost to the deletion terms %j at index %i', (content, place) => {
  expect(deletionTerms(content, 1250)[place]).toContain(' 1.250 Poin Kirava kamu')
  expect(deletionTerms(content)).toEqual(content)
})
