import assert from 'node:assert/strict'
import { journey, type Phone } from '../harness'
import { atWorkshop } from '../workshop'

async function openEvents(phone: Phone, person: string) {
  await phone.declineOffers()
  await phone.openAs(person)
  await phone.openPage('LandingEvent')
  await phone.sees('Velmo Expo Jakarta')
}

async function order(phone: Phone, kind: string, count: number) {
  await phone.tap(`PILIH ${kind}`)
  await phone.sees('Detail Pesanan')
  for (let more = 0; more < count; more++) await phone.tap('Tambah')
  await phone.tap('Pesan')
  await phone.sees('Detail Pengunjung')
}

/** What the profile knows is there already. */
async function confirmOrderer(phone: Phone, name: string) {
  await phone.tap(name)
  await phone.sees('Data Pemesan')
  await phone.tap('Simpan')
  await phone.sees('Detail Pengunjung')
}

journey(
  'finds an event and buys two tickets by QRIS, though a message leads to other tickets half-way',
  async (phone) => {
    const { page } = phone
    await openEvents(phone, 'budi')
    await phone.tap('Kategori')
    await page.getByRole('checkbox', { name: 'Hiburan' }).click()
    await phone.tap('PILIH')
    await phone.seesNot('Velmo Expo Jakarta')
    await phone.tap('Velmo Music Night')

    await phone.sees('Mulai jam 18:30 - Selesai')
    await order(phone, 'Festival', 2)
    await phone.sees('Rp 250.000')
    await confirmOrderer(phone, 'Budi Santoso')
    assert(await page.getByRole('button', { name: 'Bayar', exact: true }).isDisabled())
    await phone.tap('Pengunjung 2')
    await page.getByRole('switch', { name: 'Pengunjung anak - anak' }).click()
    await phone.seesNot('Nomor KTP')
    await phone.write('Nama', 'Adik Santoso')
    await phone.push({ navigate: 'DetailEvent', navigateParams: { eventId: 9010 } })
    await order(phone, 'Peserta', 1)
    await phone.sees('Kelas Fotografi Touring')
    await phone.back()
    await phone.back()
    assert.equal(await page.getByLabel('Nama').last().inputValue(), 'Adik Santoso')
    await phone.tap('Pilih tanggal lahir')
    await phone.tap('1')
    await phone.tap('Simpan')
    await phone.sees('Adik Santoso')
    await phone.elsewhere('Events: tickets that are being ordered', 'The event is put off by a week')
    await phone.tap('Bayar')
    await phone.sees('Tanggal sudah berubah')
    await phone.tap('Tetap Lanjut')

    await phone.sees('Pilih Metode Pembayaran')
    await phone.sees('Rp 250.000')
    await page.getByRole('radio', { name: 'QRIS' }).click()
    await phone.tap('Lanjut Bayar')
    await phone.sees(/^00 : 1\d : \d\d$/)
    const { actions } = await phone.backend('/demo/state')
    const due = actions.flatMap(({ list }: { list: { title: string }[] }) => list.map(({ title }) => title))
    await atWorkshop(
      phone,
      due.find((title: string) => title.startsWith('event:')),
      'Pay',
    )
    // The message about the money opens its page by itself; the code is gone for good.
    await phone.sees('Ke Tiket Saya')
    await phone.back()
    await phone.sees('Lihat Tiket Saya')
    await phone.tap('Lihat Tiket Saya')
    await phone.sees('Velmo Music Night')
  },
)

journey('takes part in a free event, once the e-mail address is proven', async (phone) => {
  await openEvents(phone, 'sari')
  await phone.openPage('DetailEvent', { id: 9003 })
  await order(phone, 'Peserta', 1)
  await phone.tap('Sari Wulandari')
  await phone.fill('Nomor KTP', '317101010190000')
  await phone.sees('Pastikan nomor KTP sudah benar')
  await phone.fill('Nomor KTP', '3171010101900009')
  await phone.tap('Pilih tanggal lahir')
  await phone.tap('1')
  await phone.tap('Simpan')
  await phone.tap('Konfirmasi')
  await phone.tap('Kirim OTP via Email')
  await phone.enterCode('sari@example.id')
  await phone.tap('Lanjut')
  await phone.sees(/Selamat! Tiketmu/)
})

journey('pays with the wallet, on the page of the wallet', async (phone) => {
  await openEvents(phone, 'budi')
  await phone.openPage('DetailEvent', { eventId: 9010 })
  await order(phone, 'Peserta', 1)
  await confirmOrderer(phone, 'Budi Santoso')
  await phone.tap('Bayar')
  await phone.page.getByRole('radio', { name: 'OrvelPay' }).click()
  await phone.tap('Lanjut Bayar')
  await (await phone.frame()).getByRole('button', { name: 'Bayar' }).click()
  // The message about it leads there.
  await phone.sees('Ke Tiket Saya')
})

journey('says which tickets are gone, which event is over, and which purchase is unfinished', async (phone) => {
  const { page } = phone
  await openEvents(phone, 'budi')
  await phone.fill('Cari event pilihanmu disini', 'pesisir')
  await phone.tap('Touring Pesisir Selatan')
  await phone.sees('Transaksi Tiket Belum Selesai')
  await phone.tap('Kembali')
  // An answer that never came says nothing about purchases.
  await page.context().setOffline(true)
  await phone.tap('Touring Pesisir Selatan')
  await phone.sees('Terjadi kesalahan')
  await phone.tap('OK')
  await page.context().setOffline(false)

  await phone.openPage('DetailEvent', { eventId: 9004 })
  await phone.sees('Kuota habis')
  assert(await page.getByRole('button', { name: 'PILIH Reguler' }).isDisabled())
  await phone.back()
  await phone.openPage('DetailEvent', { eventId: 9013 })
  await phone.sees('Sudah Selesai')
  await phone.seesNot('Pilih Tiket')
})
