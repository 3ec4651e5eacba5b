import { openNextService } from '../demoEntries'
import { journey } from '../harness'

journey('shows emergency numbers, a booking and a ticket after ten minutes without a network', async (phone) => {
  const { page } = phone
  await page.clock.install()
  await phone.autoClosePopups()
  const number = await openNextService(phone)
  const openRecords = async () => {
    await phone.openPage('BookingDetail', { id: number, type: 'bengkel' })
    await phone.expectText('C7A25E')
    await phone.openPage('EmergencyCall')
    await phone.expectText('Jabodetabek')
    await phone.openPage('LandingMyTicket')
    await phone.tap('Velmo Expo Jakarta')
    await phone.tap('Lihat QR')
    await phone.expectText('Tiket 1 | Reguler')
    await phone.openPage('Landing')
  }
  await openRecords()
  await page.context().setOffline(true)
  await page.clock.fastForward('10:00')
  await openRecords()
})
