import { atRest } from '../../scripts/rest.mjs'
import { journey, type Phone } from '../harness'

/** The second time before the app knows of the first. */
const pressBackTwice = ({ page }: Phone) =>
  page.evaluate(() => {
    history.back()
    history.back()
  })

/** The second time before anything has moved, at the same place, whatever lies there by then. */
async function tapTwice({ page }: Phone, name: string) {
  const button = page.getByRole('button', { name, exact: true }).filter({ visible: true }).last()
  await button.hover()
  const session = await page.context().newCDPSession(page)
  await session.send('Animation.enable')
  await session.send('Animation.setPlaybackRate', { playbackRate: 0 })
  for (let tap = 0; tap < 2; tap++) {
    await page.mouse.down()
    await page.mouse.up()
  }
  await atRest(page)
  await session.send('Animation.setPlaybackRate', { playbackRate: 1 })
}

journey('Two presses of the back button go two steps back, however slow the phone', async (phone) => {
  await phone.openAs('budi')
  await phone.openPage('MyMotor')
  await phone.openPage('Motor_Detail', { id: 1 })
  await phone.openPage('Inbox')
  await pressBackTwice(phone)
  await phone.isAt('MyMotor')

  await phone.openPage('ComponentContent', { type: 'Sheet' })
  await phone.tap('Biasa')
  await phone.sees('Tambah Motor')
  await pressBackTwice(phone)
  await phone.isAt('MyMotor')

  // This page leads on, never back to what lies beneath it.
  await phone.openPage('ProfileSuccess', { point: 25 })
  await phone.openPage('Inbox')
  await pressBackTwice(phone)
  await phone.isAt('Profile')
})

journey('Two taps on the arrow go two pages back; two taps on what opens a page count as one', async (phone) => {
  await phone.openAs('budi')
  await phone.openPage('MyMotor')
  await phone.openPage('Motor_Detail', { id: 1 })
  await phone.openPage('Inbox')
  await tapTwice(phone, 'Kembali')
  await phone.isAt('MyMotor')

  await phone.openPage('SearchInApps')
  await tapTwice(phone, 'Voucher')
  await phone.isAt('Promo_landing')
})

journey('Back leaves no page from under a question, whichever of them came first', async (phone) => {
  await phone.openAs('budi')
  await phone.openPage('MyMotor')
  await phone.push({ type: 'popup', navigate: 'MyMotor', title: 'Ada promo' })
  await phone.openPage('ComplaintLanding')
  await phone.back()
  await phone.isAt('ComplaintLanding')
  await phone.tap('OK')
  await phone.back()
  await phone.isAt('Profile')
})

journey(
  'Back from a change that a message began leads to what lay beneath',
  async (phone) => {
    const number = '081277770001'
    await phone.openAs('budi')
    await phone.openPage('MyMotor')
    await phone.push({ navigate: 'ProfileChangePhoneNumber' })
    await phone.fill('Masukkan Nomor Handphone Baru', number)
    await phone.tap('Simpan')
    await phone.enterCode(number)
    await phone.tap('Lanjut')
    await phone.tap('SELESAI')
    await phone.isAt('ProfileDetailV3')
    await phone.back()
    await phone.isAt('MyMotor')
  },
  'no-pin',
)

journey('Back on the home page leads to the page before the app, however much was touched in it', async (phone) => {
  const { page } = phone
  await phone.open()
  await page.goto(await page.evaluate(() => `${location.origin}/demo`))
  await phone.openAs('budi')
  await phone.declineOffers()
  for (const heading of ['Aktivitas', 'Beranda', 'Profil', 'Beranda', 'Aktivitas', 'Beranda']) await phone.tap(heading)
  await phone.openPage('MyMotor')
  await phone.back()
  await phone.isHome('Budi Santoso')
  await phone.back()
  await page.waitForFunction(() => location.pathname === '/demo')
})
