import { createKey, keyIdOf, open, openRecord, seal, sealRecord } from './envelope'

const KEY = createKey('com.example.app')

it('gives back exactly what was sealed, and never the same ciphertext twice', () => {
  const text = 'Rp 15.000 — Jalan Ceria 😀\n"kutip"'
  expect(open(seal(text, KEY), KEY)).toBe(text)
  expect(seal(text, KEY)).not.toBe(seal(text, KEY))
})

it.each([
  ['another key', seal('rahasia', createKey('com.example.other'))],
  ['a changed ciphertext', seal('rahasia', KEY).replace(/^./, (first) => (first === 'A' ? 'B' : 'A'))],
  ['a cut ciphertext', seal('rahasia', KEY).slice(0, 20)],
  ['plain text', 'rahasia'],
  ['nothing', ''],
])('opens %s as missing', (_, sealed) => {
  expect(open(sealed, KEY)).toBe('')
  expect(openRecord(sealed, KEY)).toBeUndefined()
})

it('names the key that a request was sealed with, but never shows the key', () => {
  const key = 'k17.very-secret'
  const sealed = sealRecord({ pin: 1 }, key)
  expect(keyIdOf(sealed)).toBe('k17')
  expect(sealed).not.toContain('very-secret')
  expect(openRecord(sealed, key)).toEqual({ pin: 1 })
})

it('refuses to seal without a key', () => {
  expect(() => seal('password', '')).toThrow()
})
