import { journey, type Phone } from '../harness'
import { bookTestRide, describeOldMotor } from './tradeinSteps'

/** The home page asks for whatever it can at first; the tiles stand there all the same. */
async function enter(phone: Phone) {
  await phone.declineOffers()
  await phone.openAs('budi')
}

async function fromTile(phone: Phone, tile: string) {
  await phone.tap(tile)
  await phone.tap('Ok, Mengerti')
}

/** Home may have a question just when the dealer's message comes in: then that waits. */
async function lookAtOrders(phone: Phone) {
  await enter(phone)
  await phone.openPage('Activity', { tabIndex: 1 })
  await phone.sees('Arka 160 ABS')
}

const atDealer = (phone: Phone, action: string) => phone.elsewhere('Trade-ins at the dealer', action)

journey('grades an old motorcycle, and finds a new one for it', async (phone) => {
  await enter(phone)
  await fromTile(phone, 'Tukar Tambah')
  await describeOldMotor(phone, async () => {
    // A message leads to the same road, on which another motorcycle is described.
    await phone.push({ navigate: 'TradeIn_Onboarding' })
    await phone.tap('Ok, Mengerti')
    await phone.write('Nomor Polisi', 'B1XYZ')
    await phone.back()
    await phone.back()
  })
  await phone.sees('Sora 125 Sporty')
  await phone.sees('31.200')
  await phone.sees('GRADE A')
  await phone.tap('Lanjut')
  await phone.sees('Silakan pilih motor baru yang akan dibeli sesuai kebutuhan kamu')
  await phone.tap(/^Arka 160 ABS/)
  await phone.tap('Saya Tertarik')
  await phone.sees('TUKAR')
  await phone.sees('Estimasi Biaya Tambahan')
})

journey('gives a trade-in up, and starts the next one afresh', async (phone) => {
  await enter(phone)
  await fromTile(phone, 'Tukar Tambah')
  await describeOldMotor(phone)
  await phone.back()
  await phone.sees('Anda yakin batal tukar tambah?')
  await phone.tap('Tidak')
  await phone.tap('Batal')
  await phone.tap('Ya')
  await phone.sees('Beranda')
  await phone.tap('Katalog')
  await phone.tap(/^Arka 160 ABS/)
  await phone.tap('Saya Tertarik')
  await phone.sees('Kamu bisa test ride motornya dulu, lho!')
})

journey('books a test ride, and looks it up', async (phone) => {
  await enter(phone)
  // The orders as they were before: the new one has to come in all the same.
  await phone.openPage('Activity', { tabIndex: 1 })
  await phone.sees('Elva e:')
  await phone.tap('Beranda')
  await fromTile(phone, 'Test Ride')
  await phone.sees('Pilihan Motor Untukmu')
  await bookTestRide(phone)
  await phone.sees('Yuk lihat detail motor pilihan kamu')
  await phone.tap('Lihat Detail')
  await phone.tap('Lanjut')
  await phone.tap('Lewati')

  await phone.sees('Detail Test Ride')
  await phone.tap('Tunai')
  await phone.tap('Pilih Kecamatan')
  await phone.tap('Menteng')
  // A message leads to another motorcycle, which could be tried as well.
  await phone.push({ navigate: 'MotorCatalogDetail', navigateParams: { variant_id: 202, reference_id: 1 } })
  await phone.tap('Saya Tertarik')
  await phone.tap('Test Ride')
  await phone.sees('Pilih Lokasi Test Motor')
  await phone.back()
  await phone.back()
  await phone.fill('Kode Referral Sales Velmo', 'SALES99')
  await phone.tap('Lanjut')
  await phone.sees('Kode referral tidak ditemukan')
  await phone.fill('Kode Referral Sales Velmo', 'SALES01')
  await phone.tap('Lanjut')
  await phone.sees('Test ride kamu berhasil didaftarkan!')
  await phone.tap('Selesai')
  await phone.sees('Ryuto 150 R')

  await phone.elsewhere('Booked test rides', 'Remind')
  await phone.openPage('Inbox')
  await phone.tap('Transaksi')
  await phone.tap(/^Test ride Ryuto 150 R sebentar lagi/)
  await phone.sees('Detail tes ride')
  await phone.sees('Torve Kelapa Gading')
  await phone.tap('Cek Detail Motor')
  await phone.sees('Saya Tertarik')
})

journey(
  "refuses the dealer's first offer, and accepts the last one",
  async (phone) => {
    await lookAtOrders(phone)
    await phone.tap('Arka 160 ABS')
    await phone.tap('Lihat Detail')
    await phone.sees('Sedang Diproses')
    await atDealer(phone, 'Make an offer')
    await phone.sees('Harga tawaran untukmu')
    await phone.tap('Batal Jual')
    await phone.tap('Harga Tidak Sesuai')
    await phone.tap('Kirim')
    await phone.tap('TIDAK')
    await phone.sees('Baik, Terima kasih')

    await atDealer(phone, 'Make the last offer')
    await phone.sees('Harga tawaran untukmu')
    await phone.tap('Batal Jual')
    await phone.sees('Batal jual motor bekasmu akan otomatis membatalkan pembelian motor barumu')
    await phone.tap('TIDAK')
    await phone.tap('Setuju')
    await phone.sees('Yeay! Proses Pembelian Motor Dilanjutkan')
    await phone.tap('KELUAR')
    await phone.sees('Arka 160 ABS')
  },
  'trade-in',
)

journey(
  'sells the old motorcycle elsewhere, and buys the new one all the same',
  async (phone) => {
    await lookAtOrders(phone)
    await atDealer(phone, 'Make an offer')
    await phone.tap('Batal Jual')
    await phone.tap('Ingin Jual ke Tempat Lain')
    await phone.tap('Kirim')
    await phone.tap('YA')
    await phone.sees('Proses Pembelian Motor sedang Diproses')
  },
  'trade-in',
)
