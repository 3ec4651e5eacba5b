import { PEOPLE } from './people'
import { newId, part, state } from './state'

/** One movement of a person's Kirava points: earned above zero, spent below. */
export interface PointEntry {
  id: number
  person: number
  amount: number
  title: string
  at: string
  /** Earned points run out a year later. */
  expires?: string
}

declare module './state' {
  interface State {
    points: PointEntry[]
  }
}

const DAY = 86_400_000
const inDays = (days: number) => new Date(Date.now() + days * DAY).toISOString()

const seed = (person: number, amount: number, title: string, daysAgo: number): PointEntry => ({
  id: newId(),
  person,
  amount,
  title,
  at: inDays(-daysAgo),
  ...(amount > 0 && { expires: inDays(365 - daysAgo) }),
})

part('points', () => [
  seed(PEOPLE.budi, 500, 'Poin Selamat Datang', 340),
  seed(PEOPLE.budi, 7500, 'Pembelian Motor Velmo', 300),
  seed(PEOPLE.budi, 1250, 'Servis di Torve Cempaka Putih', 190),
  seed(PEOPLE.budi, -2000, 'Tukar Voucher Oli Mesin', 120),
  seed(PEOPLE.budi, 1500, 'Servis di Torve Cempaka Putih', 96),
  seed(PEOPLE.budi, -750, 'Tukar Voucher Kopi', 41),
  seed(PEOPLE.budi, 850, 'Servis di Torve Kemayoran', 12),
  seed(PEOPLE.budi, 100, 'Check-in Harian', 1),
  seed(PEOPLE.dewi, 500, 'Poin Selamat Datang', 200),
  seed(PEOPLE.dewi, 2750, 'Servis di Torve Bandung Kota', 60),
  seed(PEOPLE.rina, 500, 'Poin Selamat Datang', 90),
  seed(PEOPLE.rina, 1200, 'Servis di Torve Surabaya Timur', 20),
])

export const pointsOf = (person: number) => state.points.filter((entry) => entry.person === person)

export const balanceOf = (person: number) => pointsOf(person).reduce((sum, entry) => sum + entry.amount, 0)

/** Adds a movement. Whoever spends points checks the balance first: `balanceOf`. */
export function addPoints(person: number, amount: number, title: string) {
  state.points.unshift({ ...seed(person, amount, title, 0) })
}
