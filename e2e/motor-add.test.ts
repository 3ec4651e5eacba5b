import assert from 'node:assert/strict'
import { journey, type Phone } from './harness'

const ENGINES = {
  ready: 'SR11E1000007',
  otherProvince: 'AR16E2000018',
  somebodyElses: 'NR12E3000029',
  dealerRecord: 'LM11E6000052',
}

interface Hint {
  value: string
  about: string
  code?: string
}

/** What stands on the motorcycle itself: the end of its frame number, and the code to scan. */
async function motorcycle(phone: Phone, engine: string) {
  const { hints }: { hints: { list: Hint[] }[] } = await phone.backend('/demo/state')
  const hint = hints.flatMap(({ list }) => list).find(({ value }) => value === engine)
  assert(hint, `${engine} is not on the demo page`)
  return { frame: hint.about.slice(-5), code: hint.code ?? '' }
}

/** Somebody who is signed in opens the list of motorcycles. */
async function openMyMotors(phone: Phone, person = 'sari') {
  await phone.openAs(person)
  await phone.openPage('MyMotor')
}

async function search(phone: Phone, engine: string) {
  await phone.fill('Input Nomor Mesin', engine)
  await phone.tap('DAFTAR')
}

const proveFrame = async (phone: Phone, frame: string) => {
  await phone.sees('Keterangan Kendaraan')
  await phone.fill(/^5 Digit/, frame)
  await phone.tap('Lanjut')
}

journey('adds a motorcycle by its engine number, and takes the voucher that comes with it', async (phone) => {
  const { frame } = await motorcycle(phone, ENGINES.ready)
  await openMyMotors(phone)
  await phone.tap('Tambah Motor')
  await search(phone, ENGINES.ready)
  await phone.sees('Sora 110 CBS')
  await phone.fill(/^Nomor Polisi/, 'b4821kxt')
  await proveFrame(phone, frame.toLowerCase())
  await phone.sees(/Motor Berhasil/)
  await phone.sees('B 4821 KXT')
  await phone.tap('Lanjut')
  await phone.tap(/^Gratis Oli/)
  await phone.sees('Syarat & Ketentuan')
  await phone.tap('Ambil')
  await phone.sees('Promo Berhasil dibeli')
  await phone.tap('Selesai')
  await phone.openPage('MyMotor')
  await phone.sees('B 4821 KXT')
})
