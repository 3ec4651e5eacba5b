import type { Phone } from './harness'

interface Group {
  title: string
  list: { title: string; actions: string[] }[]
}

/** Returns the demo page's entries whose title ends like this. */
async function findDemoEntries(phone: Phone, titleEnd: string) {
  const { actions }: { actions: Group[] } = await phone.fetchBackend('/demo/state')
  return actions.flatMap(({ title: group, list }) =>
    list.filter(({ title }) => title.endsWith(titleEnd)).map(({ title }) => ({ group, title })),
  )
}

/**
 * Presses a button of the demo page, to act as a workshop, an insurer or another user. `titleEnd` is the end of the
 * entry's title, such as the last digits of a booking number.
 */
export async function actOnDemoEntry(phone: Phone, titleEnd: string, action: string) {
  for (const record of await findDemoEntries(phone, titleEnd)) await phone.post('/demo/act', { ...record, action })
}

/** Opens Budi's next service, and returns its number. */
export async function openNextService(phone: Phone) {
  await phone.openAppAs('budi')
  const [record] = await findDemoEntries(phone, '6001')
  await phone.openPage('BookingDetail', { id: record?.title, type: 'bengkel' })
  await phone.expectText('Detail Pemesanan')
  await phone.waitForPushConnection()
  return record?.title
}
