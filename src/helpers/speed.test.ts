import { fastest, pace } from '../../scripts/jest/pace'
import { formatDate } from './dates'
import { formatPrice, printDirectionInKm } from './numbers'
import orcFinder from './trade/idCard'

const timeFor = <T>(values: T[], run: (value: T) => unknown) =>
  fastest(() => {
    for (const value of values) run(value)
  })

const USUAL = pace()
const rows = Array.from({ length: 10_000 }, (_, index) => index)

it('formats what long lists show without holding them up', () => {
  expect(timeFor(rows, (row) => formatPrice(row * 1234))).toBeLessThan(15 * USUAL)
  expect(timeFor(rows, (row) => formatPrice(`${row}500.00`))).toBeLessThan(15 * USUAL)
  expect(timeFor(rows, (row) => printDirectionInKm(row / 7))).toBeLessThan(15 * USUAL)
  const dates = rows.map((row) => `2024-02-${String((row % 28) + 1).padStart(2, '0')} 19:30:00`)
  expect(timeFor(dates, (date) => formatDate(date, 'dddd, DD MMMM YYYY, HH:mm'))).toBeLessThan(60 * USUAL)
})

it.each([
  ['blanks', `JL${' '.repeat(50_000)}`],
  ['letters', 'JL'.repeat(25_000)],
  ['dates', '17-08-'.repeat(10_000)],
  ['lines', `JL NO.\n${'17-08-90\n'.repeat(5_000)}`],
])('reads a camera frame full of %s at once', (_, value) => {
  const blocks = [{ type: 'block', value, bounds: { origin: { x: 0, y: 0 } } }]
  expect(timeFor([blocks], orcFinder)).toBeLessThan(30 * USUAL)
})
