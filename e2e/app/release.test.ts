import assert from 'node:assert/strict'
import { journey, type Phone } from '../harness'
import { pollUntil } from '../phone'

/** Makes the server return the page of a newer release to the running app. A reload still gets the one of this build. */
const publishRelease = ({ page }: Phone) =>
  page.route(/:\d+\/$/, async (route) => {
    if (route.request().resourceType() !== 'fetch') return route.continue()
    const response = await route.fetch()
    await route.fulfill({ response, body: (await response.text()).replace(/index-\w+\.js/, 'index-new.js') })
  })

const removeFile = ({ page }: Phone, file: RegExp) => page.route(file, (route) => route.fulfill({ status: 404 }))

journey('offers to reload the app if a newer release has removed a page, but not before', async (phone) => {
  const emergency = /emergency-\w+\.js/
  await phone.openAppAs('budi')
  await removeFile(phone, emergency)
  await phone.openPage('EmergencyCall')
  await phone.expectText(/Pastikan kondisi jaringan/)
  await publishRelease(phone)
  await phone.tap('Coba Lagi')
  await phone.expectText('Versi baru sudah tersedia')
  await phone.page.unroute(emergency)
  await phone.tap('Muat Ulang')
  await phone.expectHome('Budi Santoso')
  await phone.openPage('EmergencyCall')
  await phone.expectText('Velmo Care')
})

journey('reloads once if a newer release has removed the dialogs, and still opens the link', async (phone) => {
  await phone.openAppAs('budi')
  await removeFile(phone, /Overlays-\w+\.js/)
  await publishRelease(phone)
  let loads = 0
  phone.page.on('load', () => loads++)
  await phone.openApp({ REDIRECT: JSON.stringify({ navigate: 'EmergencyCall' }) })
  await pollUntil(async () => loads > 1, 'The app has not reloaded')
  await phone.expectText('Velmo Care')
  assert.equal(loads, 2)
})

journey(
  'offers to reload the app only after a payment request has been answered',
  async (phone) => {
    const { page } = phone
    let loseMap = () => {}
    const isLost = new Promise<void>((resolve) => {
      loseMap = resolve
    })
    await page.route(/leafletMap-\w+\.js/, (route) => isLost.then(() => route.fulfill({ status: 404 })))
    await phone.openAppAs('budi')
    await phone.openPage('Find')
    await phone.openPage('BookingFinish', { id: 6001 })
    await phone.tap('Lewati')
    await phone.tap('BAYAR')
    await page.getByRole('radio', { name: 'QRIS' }).click()
    const answerPayment = await phone.holdRequests('paymentBooking')
    await phone.tap('Bayar')
    await publishRelease(phone)
    const check = page.waitForResponse(/:\d+\/$/)
    loseMap()
    await check
    await phone.expectNoText('Versi baru sudah tersedia')
    answerPayment()
    await phone.expectText('Versi baru sudah tersedia')
    await phone.tap('Nanti')
    await phone.expectText(/^00 : 1\d : \d\d$/)
  },
  'booking-finished',
)
