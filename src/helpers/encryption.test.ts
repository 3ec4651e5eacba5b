import { createKey, decryptRecord, decryptText, encryptRecord, encryptText, keyIdOf } from './encryption'

const KEY = createKey('com.example.app')

it('encrypts a text differently each time, and decrypts it exactly', () => {
  const text = 'Rp 15.000 — Jalan Ceria 😀\n"kutip"'
  expect(decryptText(encryptText(text, KEY), KEY)).toBe(text)
  expect(encryptText(text, KEY)).not.toBe(encryptText(text, KEY))
})

it.each([
  ['another key', encryptText('rahasia', createKey('com.example.other'))],
  ['a changed ciphertext', encryptText('rahasia', KEY).replace(/^./, (first) => (first === 'A' ? 'B' : 'A'))],
  ['a truncated ciphertext', encryptText('rahasia', KEY).slice(0, 20)],
  ['plain text', 'rahasia'],
  ['nothing', ''],
])('returns an empty value for %s', (_, encrypted) => {
  expect(decryptText(encrypted, KEY)).toBe('')
  expect(decryptRecord(encrypted, KEY)).toBeUndefined()
})

it('adds the id of the key to an encrypted record, but never the key itself', () => {
  const key = 'k17.very-secret'
  const encrypted = encryptRecord({ pin: 1 }, key)
  expect(keyIdOf(encrypted)).toBe('k17')
  expect(encrypted).not.toContain('very-secret')
  expect(decryptRecord(encrypted, key)).toEqual({ pin: 1 })
})

it('refuses to encrypt without a key', () => {
  expect(() => encryptText('password', '')).toThrow()
})
