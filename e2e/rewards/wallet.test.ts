import { journey, type Phone } from '../harness'

/** At home, past the question that waits there about a motorcycle. */
const openHome = async (phone: Phone, person: string) => {
  await phone.openAs(person)
  await phone.sees('Ada Motor di Akun Kamu')
  await phone.tap('Lewati')
}

const openCodes = async (phone: Phone) => {
  await phone.tap('Scan QR')
  await phone.sees('Lakukan pembayaran dengan OrvelPay')
  await phone.tap('QRIS Orvelpay')
}

const pay = async (phone: Phone, shop: RegExp, amount?: string) => {
  await phone.tap(shop)
  if (amount) await phone.fill('Nominal', amount)
  await phone.tap(/^Bayar Rp/)
}

journey('links the wallet on the way to the first payment, and pays', async (phone) => {
  await openHome(phone, 'sari')
  await phone.sees('Aktifkan')
  await openCodes(phone)
  await phone.sees('Hubungkan Akun orvelpay untuk Gunakan Fitur QRIS')
  await phone.tap('Hubungkan')
  await (await phone.frame()).getByRole('button', { name: 'Hubungkan' }).click()

  await phone.sees('Rp 500.000')
  await phone.tap('QRIS Orvelpay')
  await pay(phone, /Parkir Senayan/)
  await phone.sees('Pembayaran berhasil')
  await phone.tap('Selesai')
  await phone.sees('Rp 495.000')
})

journey('is told when a shop may not be paid, and when the wallet can’t be reached', async (phone) => {
  await openHome(phone, 'budi')
  await openCodes(phone)
  await pay(phone, /Agen Pulsa Kilat/, '20000')
  await phone.sees(/Transaksi tidak diizinkan/)
  await phone.tap('OK')

  await phone.page.route('**/demo/wallet/**', (route) => route.abort())
  await phone.tap('QRIS Orvelpay')
  await phone.sees(/Terjadi kesalahan jaringan/)
  await phone.page.unroute('**/demo/wallet/**')
  await phone.tap('Coba Lagi')
  await phone.sees('Saldo Rp 1.250.000')
})

journey('pays once, though the answer got lost and the app was closed', async (phone) => {
  const { page } = phone
  const payments = '**/demo/wallet/payments'
  await phone.declineOffers()
  await phone.openAs('budi')
  await openCodes(phone)
  await page.route(payments, async (route) => {
    await route.fetch()
    await route.abort()
  })
  await pay(phone, /Torve Kemayoran/, '20000')
  await phone.sees(/Cek "Aktivitas" dulu/)
  await phone.sees('Saldo Rp 1.230.000')
  // The message's page isn't covered by the wallet's.
  await phone.push({ navigate: 'DetailPromo', navigateParams: { id: 207 } })
  await phone.sees('Makan Hemat Rp 25.000')
  await phone.seesNot('Bayar dengan OrvelPay')
  await page.unroute(payments)

  await page.reload()
  await phone.isHome('Budi Santoso')
  await openCodes(phone)
  await pay(phone, /Torve Kemayoran/, '20000')
  await phone.sees(/mungkin sudah berhasil/)
  await phone.tap('Lanjutkan')
  await phone.sees('Pembayaran berhasil')
  await phone.tap('Selesai')
  await phone.sees('Rp 1.230.000')
})
