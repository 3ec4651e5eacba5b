import { isDeveloper, isDeveloperKey } from '@/shell/developer/access'

test.each([
  ['budi@rodana.id', ['@rodana.id'], true],
  ['Budi@Rodana.id', ['budi@rodana.id'], true],
  ['budi@rodana.id.evil.com', ['@rodana.id'], false],
  ['rodana.id@evil.com', ['@rodana.id'], false],
  ['budi@rodana.id', [''], false],
  [undefined, ['@rodana.id'], false],
])('%s among %s: %s', (email, allowed, expected) => {
  expect(isDeveloper(email, allowed)).toBe(expected)
})

test('a build without a key lets nobody in', () => {
  expect([isDeveloperKey('', ''), isDeveloperKey('a', ''), isDeveloperKey('a', 'a')]).toEqual([false, false, true])
})
