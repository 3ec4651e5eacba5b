import type { TierRecord } from '@/data/records/membership'
import { getTierPosition, groupByProperty, tierGradient, tierRelation, withNeighbours } from './tiers'
import { isRise } from './welcome'

/** As the backend sends them: numbers may be texts. */
const tier = (id: unknown, display_name: string, points: unknown) =>
  ({ id_loyalty_tier: id, display_name, maximum_points: points, minimum_retention_points: points }) as TierRecord

test('a tier is known by its exact name; everybody else stands at the beginning', () => {
  expect(['Starter', 'Rider', 'Racer', 'Champion', 'rider', undefined].map(getTierPosition)).toEqual([1, 2, 3, 4, 1, 1])
  expect(tierGradient('Champion')[0]).toBe('rgba(128, 8, 3, 1)')
  expect(tierGradient('Unknown')).toEqual(tierGradient('Starter'))
})

test('each tier knows the one above it, and the highest has itself there', () => {
  const [starter, rider] = withNeighbours([tier('1', 'Starter', '0'), tier(2, 'Rider', '5000')])
  expect(starter?.nextTier).toMatchObject({ level: 'Rider', point: 5000, position: 2 })
  expect(rider?.nextTier).toEqual(rider?.currentTier)
  expect(withNeighbours([])).toEqual([])
  expect(tierRelation(rider?.currentTier, starter?.currentTier)).toBe('locked')
  expect(tierRelation(starter?.currentTier, rider?.currentTier)).toBe('passed')
  expect(tierRelation(starter?.currentTier, undefined)).toBe('own')
})

test('benefits keep their order within a category, and categories theirs', () => {
  const benefits = [
    { name: 'a', category: 'Servis' },
    { name: 'b', category: 'Hadiah' },
    { name: 'c', category: 'Servis' },
  ]
  expect(groupByProperty(benefits, 'category')).toEqual([
    { name: 'Servis', benefitData: [benefits[0], benefits[2]] },
    { name: 'Hadiah', benefitData: [benefits[1]] },
  ])
  expect(groupByProperty(undefined as never, 'category' as never)).toEqual([])
})

test.each([
  ['Starter', undefined, true],
  ['Racer', 'Rider', true],
  ['Rider', 'Racer', false],
  ['Rider', 'Rider', false],
])('%s after %s is a reason to congratulate: %s', (tier, before, isReason) =>
  expect(isRise(tier, before)).toBe(isReason),
)
