import { clock } from '../server/clock'
import { remember } from '../server/state'
import { dayIn } from '../world/days'
import { PEOPLE } from '../world/people'
import { type PointEntry, seed } from '../world/points'

/** One movement of a person's game points, which never run out. */
interface GameCoins extends PointEntry {
  /** The Kirava points that they were exchanged for. */
  converted?: number
}

export const MOST_CONVERTED_A_MONTH = 10_000

const memory = remember({
  gameCoins: (): GameCoins[] => [
    seed(PEOPLE.budi, 120, 'Panen Sayur', 9),
    seed(PEOPLE.budi, 80, 'Basket Tap', 6),
    seed(PEOPLE.budi, 200, 'Panen Sayur', 2),
    seed(PEOPLE.dewi, 60, 'Basket Tap', 4),
  ],
})

/** The newest first. */
export const coinsOf = (person: number) =>
  memory.gameCoins.filter((entry) => entry.person === person).sort((one, other) => other.id - one.id)

export const coinBalanceOf = (person: number) => coinsOf(person).reduce((sum, { amount }) => sum + amount, 0)

/** Kirava points that the person got for game points in this month, by the calendar of Jakarta. */
export function convertedThisMonth(person: number) {
  const month = (at: string | number) => dayIn(0, at).slice(0, 7)
  const now = month(clock.now())
  return coinsOf(person)
    .filter(({ at }) => month(at) === now)
    .reduce((sum, { converted = 0 }) => sum + converted, 0)
}

/** Whoever spends checks the balance first: `coinBalanceOf`. */
export function addCoins(person: number, amount: number, title: string, converted?: number) {
  memory.gameCoins.push({ ...seed(person, amount, title, 0), converted })
}
