import { journey, type Phone } from '../harness'

/** Sections are built as somebody comes near. */
async function scrollTo(phone: Phone, text: string) {
  const found = phone.page.getByText(text, { exact: true }).filter({ visible: true }).last()
  for (let tries = 0; tries < 20 && !(await found.count()); tries++) {
    // An offer may have come up meanwhile: unlike the wheel, this puts it aside.
    await phone.page.locator('body').hover({ position: { x: 195, y: 500 } })
    await phone.page.mouse.wheel(0, 500)
    await phone.page.waitForTimeout(300)
  }
  await found.scrollIntoViewIfNeeded()
}

journey(
  'A newcomer agrees to the privacy notice, tells where they live, and finds offers on the way down the home page',
  async (phone) => {
    await phone.declineOffers()
    await phone.openAs('sari')
    await phone.sees('Kebijakan Privasi Akun', 30_000)
    await phone.tap('Saya mengerti dan menyetujui Syarat dan Ketentuan yang berlaku')
    await phone.tap('SETUJU')
    await phone.sees('Input Lokasi Domisili')
    await phone.tap(/^Provinsi Domisili/)
    await phone.tap('Bali')
    await phone.tap(/^Kota Domisili/)
    await phone.tap('Denpasar')
    await phone.tap('Submit')
    await phone.seesNot('Input Lokasi Domisili')
    await phone.openPage('Dashboard')
    await phone.sees('Denpasar, Bali')

    await scrollTo(phone, 'Daily Check In')
    await phone.sees('0/7 hari')
    await phone.tap('Check In')
    await phone.sees('Kamu mendapatkan 50 Kirava Poin')
    await phone.tap('OK')
    await phone.sees('Check-in Harian')
    await phone.openPage('Dashboard')
    await phone.sees('1/7 hari')

    await scrollTo(phone, 'Stok Habis')
    await phone.tap(/^Tiket Nonton/)
    await phone.sees('FLASH SALE')
    await phone.back()

    await scrollTo(phone, 'Merchant Spesial Untukmu')
    await phone.tap(/^Kopi Pagi/)
    await phone.sees('Lokasi Terdekat')
    await phone.back()
    await phone.page.waitForFunction(
      () =>
        (globalThis as never as { rodana: { currentRoute: () => string } }).rodana.currentRoute() === 'LandingMerchant',
    )
  },
  'privacy-notice',
)
