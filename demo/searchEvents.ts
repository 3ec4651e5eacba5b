import { picture } from './addresses'
import { text } from './checks'
import { dayIn } from './days'
import { refuse } from './define'
import { hints } from './hints'
import type { Person } from './people'
import { part, state } from './state'

interface FoundEvent {
  id: number
  name: string
  description: string
  image: string
  /** Days from today. */
  from: number
  days: number
  area: number
  /** Whoever checks in gets one. */
  voucher?: boolean
}

declare module './state' {
  interface State {
    /** "event:person" of everybody who has come. */
    arrivals: Set<string>
  }
}

part('arrivals', () => new Set())

const EVENTS: FoundEvent[] = [
  {
    id: 9001,
    name: 'Velmo Expo Jakarta',
    description: 'Lihat dan coba motor terbaru Velmo',
    image: 'event-expo',
    from: 0,
    days: 3,
    area: 1,
    voucher: true,
  },
  {
    id: 9002,
    name: 'Kelas Safety Riding',
    description: 'Belajar berkendara aman bersama instruktur',
    image: 'event-safety',
    from: 6,
    days: 1,
    area: 1,
  },
  {
    id: 9003,
    name: 'Touring Bandung Selatan',
    description: 'Satu hari bersama komunitas Velmo',
    image: 'event-touring',
    from: 12,
    days: 1,
    area: 2,
  },
  {
    id: 9004,
    name: 'Servis Bareng Surabaya',
    description: 'Pemeriksaan gratis untuk semua motor Velmo',
    image: 'event-service',
    from: 9,
    days: 2,
    area: 4,
  },
]

export const eventsOf = (area: number) =>
  EVENTS.filter((event) => event.area === area).map(({ id, name, description, image, from, days }) => ({
    id,
    name,
    description,
    image: picture(image),
    start_date: dayIn(from),
    end_date: dayIn(from + days - 1),
  }))

const codeOf = ({ id }: FoundEvent) => `VELMO-EVENT/${id}`

export const readEventCode = (code: unknown) => EVENTS.find((event) => codeOf(event) === text(code, 100))

/** Everybody comes in once, on the event's own days. */
export function checkIn(event: FoundEvent, person: Person) {
  const arrival = `${event.id}:${person.id}`
  const no = (msg: string) => refuse(msg, { title: 'Check-in Gagal', data: { type: 'checkin-events' } })
  if (state.arrivals.has(arrival)) throw no(`Kamu sudah check-in di ${event.name}`)
  if (event.from > 0) throw no(`${event.name} belum dimulai`)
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
  EVENTS.map((event) => ({ value: String(event.id), about: event.name, code: codeOf(event) })),
)
