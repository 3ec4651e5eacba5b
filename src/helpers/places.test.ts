import { TypeCategory } from './enums'
import {
  createMarkerLists,
  getDistanceFromLatLonInKm,
  getGoogleAddress,
  middlePoint,
  selectTorveData,
  setDistance,
} from './places'

const monas = { latitude: -6.1754, longitude: 106.8272 }

it('measures on the globe', () => {
  expect(getDistanceFromLatLonInKm(-6.1754, 106.8272, -6.1754, 106.8272)).toBe(0)
  // Jakarta to Bandung.
  expect(getDistanceFromLatLonInKm(-6.1754, 106.8272, -6.9025, 107.6188)).toBeCloseTo(119.1, 0)
  const middle = middlePoint(0, 0, 0, 90)
  expect([middle.latitude, middle.longitude]).toEqual([0, expect.closeTo(45)])
})

const places = [
  { id: 1, name: 'Torve Bandung', latitude: '-6,9025', longitude: '107,6188', distance: 2.5, motor_category: 'Utama' },
  {
    id: 2,
    name: 'Torve Menteng',
    latitude: -6.195,
    longitude: 106.832,
    motor_category: 'Reguler',
    city_name: 'Jakarta',
  },
  { id: 3, name: 'Tanpa Alamat', motor_category: 'Utama' },
  { id: 2, name: 'Torve Menteng', latitude: -6.195, longitude: 106.832, motor_category: 'Reguler' },
]

it('sorts places by their distance, on a copy, and keeps what the server said', () => {
  const sorted = setDistance(setDistance(places, monas.latitude, monas.longitude), monas.latitude, monas.longitude)
  expect(sorted.map(({ id }) => id)).toEqual([2, 2, 1, 3])
  expect(sorted[2]).toMatchObject({ distanceFromAPI: 2.5, distance: expect.closeTo(119.1, 0) })
  expect(places[0]?.distance).toBe(2.5)
  expect(setDistance(undefined, 0, 0)).toEqual([])
})

it('selects what the finder lists', () => {
  const ids = (...args: Parameters<typeof selectTorveData>) => selectTorveData(...args).map(({ id }) => id)
  const lists = { all: places, torve: places }
  expect(ids(lists, { dataName: 'torve' }, '', monas, TypeCategory.ALL)).toEqual([2, 1, 3])
  expect(ids(lists, { dataName: 'torve' }, '', null, 'Utama')).toEqual([1, 3])
  expect(ids(lists, null, 'torve jakarta', monas)).toEqual([2])
  expect(ids(null, null)).toEqual([])
})

it('marks the shown place, the nearest ones and the user', () => {
  const markers = createMarkerLists({ torve: places }, places[0], { dataName: 'torve' }, monas, monas)
  expect(markers.map(({ id }) => id)).toEqual([1, 2, 'user'])
})

it('reads the answers of the maps service', () => {
  const address = getGoogleAddress({
    address_components: [
      { long_name: 'Jalan Cikini', types: ['route'] },
      { long_name: 'Menteng', types: ['administrative_area_level_3', 'political'] },
      { long_name: 'DKI Jakarta', types: ['administrative_area_level_1'] },
    ],
    geometry: { location: { lat: -6.1, lng: 106.8 } },
    place_id: 'abc',
  })
  expect(address).toMatchObject({ address: 'Jalan Cikini', district: 'Menteng', province: 'DKI Jakarta', city: '' })
  expect(address.location).toEqual({ latitude: -6.1, longitude: 106.8 })
  expect(getGoogleAddress()).toMatchObject({ country: '', location: {}, latitude: null, place_id: '' })
})
