import assert from 'node:assert/strict'
import { journey, type Phone } from '../harness'

const PHOTO = 'demo/pictures/torve-1.webp'
const ARKA = { engine_number: 'AR16E1000101' }

async function openCoupons(phone: Phone) {
  await openMotor(phone)
  await phone.tap(/kupon masih bisa dipakai/)
  await phone.sees('KPB4')
}

/** The motorcycle's own page, which points out once what it offers. */
async function openMotor(phone: Phone) {
  await phone.openAs('budi')
  await phone.openPage('MyMotor')
  await phone.tap('B 4521 KZR')
  await phone.sees('Ketahui kondisi motor kamu')
  await phone.tap('Selesai')
}

async function beginClaim(phone: Phone) {
  await openCoupons(phone)
  await phone.tap('KPB3')
  await phone.tap('Tukar')
  await phone.sees('Pengisian hanya oleh Service Advisor (SA) atau Front Desk')
}

/** Without a webcam the shutter opens the choice of a picture. */
async function takePhoto(phone: Phone) {
  await phone.tap('Ambil Foto')
  await phone.tap('Kamera')
  const choice = phone.page.waitForEvent('filechooser')
  await phone.tap('Ambil foto')
  await (await choice).setFiles(PHOTO)
  await phone.sees('Ulangi Foto')
}

async function slide({ page }: Phone) {
  const slider = page.getByRole('slider', { name: 'Geser untuk tukar' })
  await slider.waitFor()
  while (await slider.isVisible()) await slider.press('ArrowRight', { timeout: 1000 }).catch(() => {})
}

journey('shows what became of a used free service; one left over waits for a booking', async (phone) => {
  await openCoupons(phone)
  await phone.sees('Kadaluarsa')
  assert(await phone.page.getByTestId('cardKpb_KPB4').isDisabled())
  await phone.tap('KPB2')
  await phone.sees('Penukaran Servis Gratis 2 (KPB 2)')
  await phone.sees('Torve Cempaka Putih - CPP01')
  await phone.sees('3.720')
})

journey(
  'redeems a free service at the workshop with a photo of the odometer, after the one that no longer fits',
  async (phone) => {
    await beginClaim(phone)
    const finish = phone.page.getByRole('button', { name: 'Selesai', exact: true }).last()
    await phone.fill('Kilometer motor terakhir', '8.100 km')
    assert(await finish.isDisabled())
    await takePhoto(phone)

    // A photo that got lost on the way is still there to be sent again.
    await phone.page.context().setOffline(true)
    await phone.tap('Kirim')
    await phone.sees('Terjadi kesalahan')
    await phone.tap('OK')
    await phone.page.context().setOffline(false)
    await phone.tap('Kirim')
    await phone.sees('Detail Kendaraan')
    assert.equal(await phone.page.getByLabel('Kilometer motor terakhir').inputValue(), '8100')

    await finish.click()
    await phone.sees(/melebihi syarat batas kilometer penggunaan Servis Gratis 3/)
    await phone.tap('Ganti Servis Gratis (KPB)')
    await phone.tap('KPB4')
    await phone.sees('Servis Gratis 4 (KPB 4)')
    // The coupon is used, and nobody hears of it: whoever tries again does.
    await phone.loseAnswerOf('kpbClaim')
    await finish.click()
    await slide(phone)
    await phone.sees('Terjadi kesalahan')
    await phone.tap('OK')
    await finish.click()
    await slide(phone)
    await phone.sees('Servis Gratis (KPB) Berhasil')
    await phone.tap('Ok')
    await phone.tap('Nanti Saja')
    await phone.openPage('KpbList', { motor: ARKA })
    await phone.tap('KPB4')
    await phone.sees('Penukaran Servis Gratis 4 (KPB 4)')
    await phone.sees('8.100')
  },
  'coupon-at-workshop',
)

/** The form of a free service that is redeemed, with the photo taken. */
async function redeem(phone: Phone, mileage: string) {
  await openMotor(phone)
  await phone.page.getByRole('button', { name: 'TUKARKAN', disabled: false }).first().click()
  await phone.sees('Servis Gratis 3 (KPB 3)')
  await takePhoto(phone)
  await phone.tap('Kirim')
  await phone.sees('Detail Kendaraan')
  await phone.fill('Kilometer motor terakhir', mileage)
  await phone.tap('Selesai')
}

journey(
  'refuses a motorcycle that has run too far',
  async (phone) => {
    await redeem(phone, '12001')
    await phone.sees('Tidak ada Servis Gratis (KPB) yang tersedia')
    await phone.tap('Lanjut')
    await phone.sees('Beranda')
  },
  'coupon-at-workshop',
)

journey(
  'refuses a mileage that runs backwards',
  async (phone) => {
    await redeem(phone, '7000')
    await slide(phone)
    await phone.sees(/Kilometer lebih rendah dari catatan terakhir/)
  },
  'coupon-at-workshop',
)

journey('says that the coupons could not be loaded, and tries again', async (phone) => {
  const { page } = phone
  await openCoupons(phone)
  await phone.tap('Kembali')
  await page.route('**/api/kpbCheck', (route) => route.abort())
  // An answer is good for some seconds.
  await phone.later(4)
  await phone.openPage('KpbList', { motor: { id: 2002, engine_number: 'none' } })
  await phone.sees(/kesalahan jaringan/)
  await page.unroute('**/api/kpbCheck')
  await phone.tryAgain()
  await phone.sees('Motor ini tidak memiliki kupon servis gratis')
})
