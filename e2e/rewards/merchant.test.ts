import assert from 'node:assert/strict'
import { journey, type Phone } from '../harness'

const RECEIPT = 'demo/pictures/document-receipt.webp'
const CAFE = 'Kopi Pagi Jakarta Pusat'

/** A list of the demo page. */
interface Hint {
  title: string
  list: { title?: string; value: string; about: string; code: string }[]
}

/** What hangs on the counter, and what the staff says. */
const codesOf = async (phone: Phone, merchant: string) => {
  const { hints }: { hints: Hint[] } = await phone.backend('/demo/state')
  const codes = hints.flatMap(({ list }) => list).find(({ about, code }) => about === merchant && code)
  assert.ok(codes)
  return codes
}

/** Budi, standing in the middle of Jakarta. */
const atMerchants = async (phone: Phone) => {
  const context = phone.page.context()
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ latitude: -6.18, longitude: 106.83 })
  await phone.openAs('budi')
  await phone.openPage('LandingMerchant')
  await phone.sees('Dapur Nusa')
}

const openCafe = async (phone: Phone) => {
  await atMerchants(phone)
  await phone.tap('Kopi Pagi')
  await phone.tap(CAFE)
  await phone.sees('Lokasi Terdekat')
}

const scan = async (phone: Phone, code: string) => {
  await phone.tap('SCAN QR CODE')
  await phone.tap('Ketik kode')
  await phone.fill('Ketik isi kode', code)
  await phone.tap('Pakai')
  await phone.sees('Verifikasi QR')
}

/** The merchant's side of a receipt. */
const acceptReceipt = (phone: Phone) => phone.elsewhere('Merchant receipts', 'Accept')

journey('finds a merchant by place, and the way to its nearest branch', async (phone) => {
  await openCafe(phone)
  await phone.tap('Lihat semua cabang >')
  await phone.sees(/\d,\d km/)
  await phone.tap('Kopi Pagi Gambir')
  await phone.sees(/Jarak dari lokasi anda ke Kopi Pagi Gambir/)
})

journey('looks for merchants in another region, and by name', async (phone) => {
  await atMerchants(phone)
  await phone.tap('Merchant Terdekat')
  await phone.sees(CAFE)
  await phone.tap(/Lokasi kamu di/)
  await phone.tap(/^Area/)
  await phone.page.getByRole('radio', { name: 'Jawa Barat' }).click()
  await phone.tap('SIMPAN')
  await phone.sees('Kopi Pagi Bandung')
  await phone.fill('Cari merchant', 'tidak ada')
  await phone.sees('Merchant tidak ditemukan')
  await phone.fill('Cari merchant', 'salon')
  await phone.sees('Salon Ayu Bandung')
  await phone.seesNot('Kopi Pagi Bandung')
})

journey('proves a visit, and earns points with its receipt', async (phone) => {
  const { page } = phone
  await openCafe(phone)
  const { code, value } = await codesOf(phone, CAFE)
  await scan(phone, code)
  await phone.type('SALAH1')
  // A message about another merchant takes nothing away.
  await phone.push({ navigate: 'DetailMerchant', navigateParams: { id: 423171 } })
  await phone.sees('Gym Bugar Jakarta Pusat')
  await phone.back()
  // Neither does one about an earlier visit, whose receipt can wait.
  await phone.push({ navigate: 'LandingUploadReceiptMerchant', navigateParams: { id: 1 } })
  await phone.tap('Nanti')
  await phone.tap('LANJUT')
  await phone.sees('Scan Barcode Gagal')
  await phone.tap('Ulangi Scan Barcode')
  await phone.tap('Ketik kode')
  await phone.fill('Ketik isi kode', code)
  await phone.tap('Pakai')
  await phone.sees('Verifikasi QR')
  await phone.type(value)
  await phone.tap('LANJUT')
  await phone.sees('Kode Transaksi')
  await phone.tap('Ok')

  const upload = async () => {
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), phone.tap('Unggah')])
    await chooser.setFiles(RECEIPT)
  }
  await page.route('**/api/uploadReceiptMerchant*', (route) => route.abort())
  await upload()
  await phone.sees('Terjadi kesalahan')
  await page.unroute('**/api/uploadReceiptMerchant*')
  await upload()
  await phone.sees('Unggah struk pembayaran berhasil!')
  await phone.tap('Selesai')
  await phone.openPage('PointHistory')
  await phone.sees('8.950 poin')
  await acceptReceipt(phone)
  await phone.sees('9.100 poin')
  await phone.sees(`Struk ${CAFE}`)
})

journey('shows the code of a merchant to its staff', async (phone) => {
  await openCafe(phone)
  await phone.tap('LIHAT QR CODE')
  await phone.sees('Silakan tunjukkan QR diatas pada merchant setempat')
  await phone.page.getByRole('img', { name: 'Kode QR' }).locator('path').waitFor()
})
