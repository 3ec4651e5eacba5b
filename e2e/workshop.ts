import type { Phone } from './harness'

interface Group {
  title: string
  list: { title: string; actions: string[] }[]
}

/** What the workshop knows by a number that ends so. */
async function recordsOf(phone: Phone, booking: string) {
  const { actions }: { actions: Group[] } = await phone.backend('/demo/state')
  return actions.flatMap(({ title: group, list }) =>
    list.filter(({ title }) => title.endsWith(booking)).map(({ title }) => ({ group, title })),
  )
}

/** Somebody at the workshop presses a button for the booking whose number ends so. */
export async function atWorkshop(phone: Phone, booking: string, action: string) {
  for (const record of await recordsOf(phone, booking)) await phone.post('/demo/act', { ...record, action })
}

/** Budi looks at his next service. Gives its number. */
export async function openNext(phone: Phone) {
  await phone.openAs('budi')
  const [record] = await recordsOf(phone, '6001')
  await phone.openPage('BookingDetail', { id: record?.title, type: 'bengkel' })
  await phone.sees('Detail Pemesanan')
  await phone.isReached()
  return record?.title
}
