import type { MotorRecord } from '@/data/records/motor'
import { wholePrice } from '@/helpers/numbers'
import { historyRibbon, homeRegion, isFor, recordKey, workshopNames } from './rules'

test.each([
  ['B 12 XY', 'b12xy', true],
  ['AB 12 XY', 'B 12 XY', false],
  ['B 12 XYZ', 'B 12 XY', false],
  ['B 12 XY', undefined, false],
  [undefined, undefined, true],
  [undefined, 'B 12 XY', true],
])('a package for the plate %s is for a motorcycle with the plate %s: %s', (plate, vehicle_number, expected) => {
  const held = { id: 7, motorcycle: { vehicle_number: plate } }
  const motor = (id: number) => ({ id, vehicle_number }) as MotorRecord
  expect(isFor(held, motor(1), '1')).toBe(expected)
  if (!plate) expect(isFor(held, motor(2), '1')).toBe(false)
})

test('a package without a plate, of which nobody says whose it is, is for the motorcycle without one', () => {
  const motors = [{ id: 1, vehicle_number: 'B 12 XY' }, { id: 2 }] as MotorRecord[]
  expect(motors.filter((motor) => isFor({ id: 7 }, motor)).map(({ id }) => id)).toEqual([2])
})

test('one package on two motorcycles is two records', () => {
  const on = (vehicle_number?: string) => recordKey({ id: 7, package_code: 'OLI3', motorcycle: { vehicle_number } })
  expect(on('B 12 XY')).not.toBe(on('B 34 XY'))
  expect(on()).toBe(recordKey({ id: '7', package_code: 'OLI3' }))
})

test('workshops stand in one sentence, those of the offer first', () => {
  const names = (...list: string[]) => list.map((name) => ({ torve_code: name, name }))
  expect(workshopNames({ torve_list: names('A', 'B', 'C'), torve: names('D') })).toBe('A, B, C.')
  expect(workshopNames({ torve: [{ torve_code: 'X' }] })).toBe('-.')
  expect(workshopNames({ torve: [] })).toBe('')
})

test('what is missing or has decimals reads well', () => {
  expect([wholePrice('15000.50'), wholePrice(15_000.5), wholePrice(undefined)]).toEqual(['15000', 15_000.5, undefined])
  expect([historyRibbon(), historyRibbon(3), historyRibbon(9)].map(({ text }) => text)).toEqual(['-', 'Hangus', ''])
})

test('a home without a region of the network is no place to buy for', () => {
  expect(homeRegion({ city: { id: 3171 }, region: { regional_id: 1, references_id: '0' } })).toBeUndefined()
  expect(homeRegion({ city: { id: 3171 }, region: { regional_id: 1, references_id: 7 } })?.citySelected).toMatchObject({
    id: 3171,
    reference_id: 7,
  })
})
