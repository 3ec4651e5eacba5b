import { clock, DAY } from '../server/clock'
import { refuse } from '../server/define'
import { newId, part, state } from '../server/state'
import { dayIn } from './days'
import { eachMorning } from './mornings'
import { PEOPLE } from './people'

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

declare module '../server/state' {
  interface State {
    points: PointEntry[]
  }
}

const inDays = (days: number) => clock.stamp(days * DAY)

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
  seed(PEOPLE.budi, 7200, 'Pembelian Motor Velmo', 300),
  seed(PEOPLE.budi, 300, 'Registrasi Sora 125', 299),
  seed(PEOPLE.budi, 1000, 'Servis di Torve Cempaka Putih', 190),
  seed(PEOPLE.budi, 250, 'Referral Rina Maharani', 150),
  seed(PEOPLE.budi, -1500, 'Tukar Voucher Oli Mesin', 120),
  seed(PEOPLE.budi, 1500, 'Servis di Torve Cempaka Putih', 96),
  seed(PEOPLE.budi, -500, 'Tukar Pulsa Rp 25.000', 70),
  seed(PEOPLE.budi, 50, 'Check-in Harian', 60),
  seed(PEOPLE.budi, -750, 'Tukar Voucher Kopi', 41),
  seed(PEOPLE.budi, 750, 'Servis di Torve Kemayoran', 12),
  seed(PEOPLE.budi, 50, 'Check-in Harian', 2),
  seed(PEOPLE.budi, 50, 'Check-in Harian', 1),
  seed(PEOPLE.budi, 50, 'Kuis Mingguan', 0.2),
  seed(PEOPLE.dewi, 500, 'Poin Selamat Datang', 200),
  seed(PEOPLE.dewi, 2750, 'Servis di Torve Bandung Kota', 60),
  seed(PEOPLE.rina, 500, 'Poin Selamat Datang', 90),
  seed(PEOPLE.rina, 1200, 'Servis di Torve Surabaya Timur', 20),
])

/** The newest first. */
export const pointsOf = (person: number) =>
  state.points.filter((entry) => entry.person === person).sort((one, other) => (one.at < other.at ? 1 : -1))

export const balanceOf = (person: number) => pointsOf(person).reduce((sum, entry) => sum + entry.amount, 0)

/** Spent points are taken from the oldest; what is left of each earned entry runs out with it. */
export function leftOfPoints(person: number) {
  const entries = pointsOf(person)
  let spent = entries.reduce((total, { amount }) => total - Math.min(0, amount), 0)
  return entries.toReversed().flatMap(({ amount, expires }) => {
    if (!expires) return []
    const used = Math.min(spent, amount)
    spent -= used
    return amount > used ? [{ expires, left: amount - used }] : []
  })
}

/** What is promised to a payment runs out only if that comes to nothing. */
function expire(person: number, amount: number) {
  if (amount > 0) addPoints(person, -amount, 'Poin kedaluwarsa')
}

eachMorning(() => {
  for (const { id } of state.people)
    for (const { expires, left } of leftOfPoints(id))
      if (dayIn(0, expires) < dayIn()) expire(id, Math.min(left, freePoints(id)))
})

/** What can be spent now: all that isn't promised to a payment that is under way, other than the one of this key. */
export const freePoints = (person: number, except?: string) =>
  state.duePayments
    .filter(({ person: payer, key, until }) => payer === person && key !== except && until > clock.stamp())
    .reduce((left, { points = 0 }) => left - points, balanceOf(person))

/** Refuses whoever has too few. */
export function spendPoints(person: number, amount: number, title: string) {
  if (balanceOf(person) < amount) throw refuse('Poin kamu tidak cukup untuk ditukarkan')
  if (freePoints(person) < amount)
    throw refuse('Sebagian poin kamu sedang dipakai untuk membayar servis. Selesaikan dulu pembayarannya.', {
      title: 'Poin Belum Cukup',
    })
  addPoints(person, -amount, title)
}

/** Adds a movement. For what somebody buys there is `spendPoints`. */
export function addPoints(person: number, amount: number, title: string) {
  state.points.push(seed(person, amount, title, 0))
}
