import type { ProductRecommendation } from '@/data/records/credit'
import { orderKind } from './submit'

const ride = { riding_test: { torve_id: 5, book_date: '2027-01-04', shift: '10:00-12:00' } }
const tradeIn = { trade_in_number: 'TI1' }
const product = {} as ProductRecommendation

test.each([
  ['a motorcycle', {}, {}, 'normal'],
  ['a test ride', ride, {}, 'testride'],
  ['a trade-in', tradeIn, {}, 'tradeIn'],
  ['both', { ...ride, ...tradeIn }, {}, 'testRide_tradeIn'],
  ['both, with a recommended motorcycle', { ...ride, ...tradeIn }, { product }, 'tradeIn'],
])('a credit application with %s is thanked for as such', (_, order, recommended, kind) => {
  expect(orderKind(order, recommended)).toBe(kind)
})
