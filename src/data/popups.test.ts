import { errorTexts } from './popups'
import { automationTesting } from './testIds'

const general = { title: 'Terjadi kesalahan', text: 'Silakan coba lagi', buttonText: 'OK' }

it.each([
  [undefined, general],
  [{}, general],
  ['Stok habis', { ...general, text: 'Stok habis' }],
  [new Error("Can't share this capture!"), { ...general, text: "Can't share this capture!" }],
  [new TypeError('undefined is not a function'), general],
  [
    { status: 502, type: 'cors', message: 'Bad Gateway', msg: 'Bad Gateway' },
    { ...general, text: 'Terjadi kesalahan jaringan, silakan coba beberapa saat lagi.' },
  ],
  [
    { title: 'Gagal', message: 'Lain', buttonText: 'Tutup' },
    { title: 'Gagal', text: 'Lain', buttonText: 'Tutup' },
  ],
  [
    { msg: { email: ['Sudah dipakai'] }, message: 'Lain' },
    { ...general, text: 'Sudah dipakai' },
  ],
])('tells of %p', (error, texts) => {
  expect(errorTexts(error)).toEqual(texts)
})

it('has one automation id for each thing on a screen', () => {
  const ids = Object.values(automationTesting.TEST_ID).flatMap((group) => Object.values(group))
  expect(new Set(ids).size).toBe(ids.length)
  expect(automationTesting.formatId(' Motor Saya & STNK ')).toBe('motor-saya-stnk')
})
