import assert from 'node:assert/strict'
import { enterPin } from '../account/pinSteps'
import { journey, type Phone } from '../harness'

const NUMBER = '081200040031'

/** A message about something else opens its page: Budi looks at it, and goes back to what he was doing. */
async function lookAtOther(phone: Phone, navigate: string, id: number, name: string | RegExp) {
  await phone.push({ navigate, navigateParams: { id } })
  await phone.sees(name)
  await phone.back()
}

/** What a press sends. */
async function sentBy(phone: Phone, operation: string, press: () => Promise<void>) {
  const request = phone.page.waitForRequest(`**/api/${operation}*`)
  await press()
  return (await request).postDataJSON()
}

const inField = (phone: Phone, label: string) => phone.page.getByLabel(label).last().inputValue()

journey('buys the deal that was opened, for the player typed before a message came', async (phone) => {
  await phone.openAs('budi')
  await phone.openPage('DetailPromo', { id: 405 })
  await phone.tap('Beli')
  await lookAtOther(phone, 'DetailPromo', 207, 'Makan Hemat Rp 25.000')
  await phone.sees('Tukar poin kamu dengan voucher ini?')
  await phone.tap('Ya')
  await phone.write('User ID', 'budi88')
  await phone.write('Server ID', '12')
  await lookAtOther(phone, 'DetailPromo', 207, 'Makan Hemat Rp 25.000')
  assert.equal(await inField(phone, 'User ID'), 'budi88')
  await phone.tap('Lanjut')
  await phone.sees('Masukkan Kirava PIN')
  const sent = await sentBy(phone, 'redeemWithPoints', async () => {
    await enterPin(phone)
  })
  assert.deepEqual([sent.item_id, sent.player_id, sent.server_id], [405, 'budi88', '12'])
  await phone.sees('Promo Berhasil dibeli')
})

journey('tops up the number that was typed before a message came', async (phone) => {
  await phone.openAs('budi')
  await phone.openPage('Promo_landing')
  await phone.tap('Pulsa')
  // As it stands in an address book, but for two digits in its middle.
  await phone.write('Nomor Ponsel', '0812-00 0031')
  await phone.write('Nomor Ponsel', '40', { after: '0812000' })
  await lookAtOther(phone, 'DetailPromo', 207, 'Makan Hemat Rp 25.000')
  assert.equal(await inField(phone, 'Nomor Ponsel'), NUMBER)
  await phone.tap('LANJUT')
  await phone.tap(/^25\.000/)
  await phone.tap('Tukarkan')
  await phone.sees(new RegExp(`untuk ${NUMBER}`))
  // What is done is not done again from the page beneath.
  await phone.back()
  await phone.sees('Beranda')
})
