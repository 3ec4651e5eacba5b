import { journey } from '../harness'
import { chooseDay, findFreeDay } from './workshopDays'

const AT_WORKSHOP = 'Service bookings at the workshop'

journey(
  'books a service and pays it on the smallest phone',
  async (phone) => {
    const { page } = phone
    await phone.openAppAs('budi')
    await phone.openPage('MyMotor')
    await page.getByRole('button', { name: 'Booking Servis' }).first().click()
    await phone.tap('Pilih Lokasi Torve')
    await phone.fill('Cari Lokasi Torve', 'Kemayoran')
    await phone.tap(/^Torve Kemayoran/)
    await phone.tap('Pilih')
    await phone.tap('Pilih Hari/Tanggal')
    await chooseDay(phone, findFreeDay('Torve Kemayoran', 6))
    const times = page.getByRole('radiogroup', { name: 'Jam servis' })
    await times.locator('[role=radio]:not([aria-disabled=true])').first().click()
    await phone.tap('Lanjut')
    await phone.fill('Kilometer Saat Ini', '8600')
    await phone.tap('Jenis Servis')
    await phone.tap('Lanjut')
    await phone.expectText('Saran mekanik servis sebelumnya')
    await phone.tap('OK')
    await phone.tap('Lanjut')
    await phone.expectText('Detail Pemesanan')
    await phone.tap('LANJUT')
    await phone.expectText('Servis berhasil dipesan')

    await phone.actOnDemoPage(AT_WORKSHOP, 'Check in')
    await phone.tap('Lewati')
    await phone.expectText('Yakin Servis tanpa Voucher?')
    await phone.tap('Lewati')
    await phone.expectText('Kamu punya voucher Servis Gratis (KPB) loh!')
    await phone.tap('Lewati')
    await phone.tap('Nanti Saja')
    await phone.actOnDemoPage(AT_WORKSHOP, 'Start the service')
    await phone.expectText('Servis Sedang Berlangsung')
    await phone.actOnDemoPage(AT_WORKSHOP, 'Finish the service')
    await phone.expectText('Kamu punya voucher servis nih!')
    await phone.tap('Lewati')
    await phone.tap('BAYAR')
    await page.getByRole('radio', { name: 'QRIS' }).click()
    await phone.tap('Bayar')
    await phone.expectText('Cek Status')
    await phone.actOnDemoPage('Pending payments', 'Pay')
    await phone.expectText('Terima kasih telah melakukan servis dengan TORVE')
  },
  'no-bookings',
  { viewport: { width: 320, height: 568 } },
)
