import type { Phone } from '../harness'

/** Budi's, unless told. */
export async function enterPin(phone: Phone, pin = '246810') {
  for (const digit of pin) await phone.tap(digit)
}

/** Where Budi is asked for the PIN: has forgotten it, and makes a new one. */
export async function replacePin(phone: Phone) {
  await phone.tap('Lupa PIN?')
  await phone.sees('bu**@example.id')
  await phone.tap('Kirim OTP via Email')
  await phone.enterCode('budi@example.id')
  await phone.tap('Lanjut')
  await phone.tap('Lanjut Buat Kirava PIN')
  await enterPin(phone, '975310')
  await phone.tap('Lanjut')
  await phone.sees('Masukkan PIN kembali')
  await enterPin(phone, '975310')
  await phone.tap('Konfirmasi')
  await phone.sees('Kirava PIN terdaftar untuk semua Velmo Apps')
}
