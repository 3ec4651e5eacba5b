import { searchKeyword } from './searchKeyword'

test.each([
  ['Jawa Barat', 'JAWA', true, true],
  ['axb', 'a.b', true, false],
  ['a.b (baru)', 'a.b (', true, true],
  ['Servis', 'ser', false, false],
  ['Servis gratis', 'gratis', false, true],
  ['', 'a', true, false],
  ['a', '', true, false],
])('%j holds %j (part of a word: %s) is %s', (text, keyword, substring, expected) => {
  expect(searchKeyword(text, keyword, substring)).toBe(expected)
})
