import { text } from './checks'
import { refuse } from './define'
import { hasBegun, type VelmoEvent } from './eventsCalendar'
import { hints } from './hints'
import type { Person } from './people'
import { state } from './state'

const codeOf = ({ id }: VelmoEvent) => `VELMO-EVENT/${id}`

export const readEventCode = (code: unknown) => state.events.find((event) => codeOf(event) === text(code, 100))

/** Everybody comes in once, on the event's own days. */
export function checkIn(event: VelmoEvent, person: Person) {
  const arrival = `${event.id}:${person.id}`
  const no = (msg: string) => refuse(msg, { title: 'Check-in Gagal', data: { type: 'checkin-events' } })
  if (state.arrivals.has(arrival)) throw no(`Kamu sudah check-in di ${event.name}`)
  if (!hasBegun(event)) throw no(`${event.name} belum dimulai`)
  state.arrivals.add(arrival)
  return {
    type: 'checkin-events',
    title: 'Check-in Berhasil',
    msg: `Selamat datang di ${event.name}`,
    voucherAvailable: event.voucher ? 1 : 0,
    data: { id: event.id, title: event.name },
  }
}

hints('Events: the code at the entrance', () =>
  state.events.map((event) => ({ value: String(event.id), about: event.name, code: codeOf(event) })),
)
