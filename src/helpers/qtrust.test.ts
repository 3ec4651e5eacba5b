import { editions } from '@editions'
import { matchQRQtrust } from './qtrust'

it.each([
  ['pelu', '2A123456', true],
  ['pelu', '2a1234567', true],
  ['pelu', 'A2123456', false],
  ['sorbek', 'qrcmg0123456789', true],
  ['sorbek', 'QRCMG123', false],
  ['qkl', `https://qr.test/${'aB3'.repeat(10)}12`, true],
  ['qkl', `https://qr.test/x/${'a'.repeat(32)}`, false],
  ['tivaro', 'QRCMG0123456789', false],
])('in the edition %p the code %p is genuine: %p', (uniqueName, code, genuine) => {
  expect(matchQRQtrust(code, { ...editions.rodana, uniqueName, qtrustUrl: 'https://qr.test' })).toBe(genuine)
})
