import type { Phone } from './harness'

const json = (content: unknown) => ({
  method: 'POST',
  headers: { 'content-type': 'application/json' },
  body: JSON.stringify(content),
})

interface Group {
  title: string
  list: { title: string; actions: string[] }[]
}

/** Somebody at the workshop presses a button for the booking whose number ends so. */
export async function atWorkshop(phone: Phone, booking: string, action: string) {
  const { actions }: { actions: Group[] } = await phone.backend('/demo/state')
  for (const { title: group, list } of actions)
    for (const { title } of list)
      if (title.endsWith(booking)) await phone.backend('/demo/act', json({ group, title, action }))
}

/** Budi looks at his next service. */
export async function openNext(phone: Phone) {
  await phone.openAs('budi')
  await phone.openPage('BookingDetail', { id: '6001', type: 'bengkel' })
  await phone.sees('Detail Pemesanan')
}
