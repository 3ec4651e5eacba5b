import { TypeCategory } from './enums'
import type { Amount } from './numbers'
import { normalizeBoolean } from './params'

export interface Coordinates {
  latitude: number
  longitude: number
}

export const toRad = (degrees: number) => (degrees * Math.PI) / 180
export const toDeg = (radians: number) => (radians * 180) / Math.PI

const EARTH_RADIUS = 6371

/** Great-circle distance of two points given in degrees. */
export function getDistanceFromLatLonInKm(lat1: number, lon1: number, lat2: number, lon2: number): number {
  const a =
    Math.sin(toRad(lat2 - lat1) / 2) ** 2 +
    Math.cos(toRad(lat1)) * Math.cos(toRad(lat2)) * Math.sin(toRad(lon2 - lon1) / 2) ** 2
  return EARTH_RADIUS * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a))
}

export interface Place {
  id?: number | string
  latitude?: Amount
  longitude?: Amount
  distance?: Amount
  distanceFromAPI?: Amount
  distanceOrigin?: Amount
  marker_distance?: number
}

/** A coordinate as a number; texts may carry a decimal comma. */
const decimal = (value: Amount) => Number.parseFloat(String(value ?? '').replace(',', '.'))

const distanceTo = (place: Place, latitude: Amount, longitude: Amount) =>
  getDistanceFromLatLonInKm(decimal(latitude), decimal(longitude), decimal(place.latitude), decimal(place.longitude))

/** Places without coordinates have no distance and come last. */
const nearestFirst = (a: number, b: number) => (Number.isNaN(a) ? 1 : 0) - (Number.isNaN(b) ? 1 : 0) || a - b

/** The places with their distance from the user, nearest first; the list given stays as it is. */
export function setDistance<P extends Place>(places: P[] | null | undefined, latitude: Amount, longitude: Amount) {
  const measured = (places ?? []).map((place) => {
    const distance = distanceTo(place, latitude, longitude)
    return {
      ...place,
      distanceFromAPI: place.distanceFromAPI ?? place.distance ?? null,
      distance,
      distanceOrigin: distance,
    }
  })
  return measured.sort((a, b) => nearestFirst(a.distance, b.distance))
}

/** The places with their distance from a point in `marker_distance`, nearest first. */
export function setMarkerDistance<P extends Place>(
  places: P[] | null | undefined,
  latitude: Amount,
  longitude: Amount,
) {
  const measured = (places ?? []).map((place) => ({
    ...place,
    marker_distance: distanceTo(place, latitude, longitude),
  }))
  return measured.sort((a, b) => nearestFirst(a.marker_distance, b.marker_distance))
}

export function middlePoint(lat1: number, lon1: number, lat2: number, lon2: number): Coordinates {
  const [from, to, across] = [toRad(lat1), toRad(lat2), toRad(lon2 - lon1)]
  const x = Math.cos(to) * Math.cos(across)
  const y = Math.cos(to) * Math.sin(across)
  return {
    latitude: toDeg(Math.atan2(Math.sin(from) + Math.sin(to), Math.hypot(Math.cos(from) + x, y))),
    longitude: toDeg(toRad(lon1) + Math.atan2(y, Math.cos(from) + x)),
  }
}

export interface GeocodingResult {
  address_components?: { long_name: string; types?: string[] }[]
  formatted_address?: string
  geometry?: { location?: { lat: number; lng: number } }
  place_id?: string
}

export interface GoogleAddress {
  country: string
  province: string
  city: string
  district: string
  subdistrict: string
  address: string
  postalcode: string
  formatted_address: string
  location: Partial<Coordinates>
  latitude: number | null
  longitude: number | null
  place_id: string
}

const COMPONENTS = {
  country: 'country',
  administrative_area_level_1: 'province',
  administrative_area_level_2: 'city',
  administrative_area_level_3: 'district',
  administrative_area_level_4: 'subdistrict',
  route: 'address',
  postal_code: 'postalcode',
} as const

export function getGoogleAddress(result?: GeocodingResult | null): GoogleAddress {
  const address: GoogleAddress = {
    country: '',
    province: '',
    city: '',
    district: '',
    subdistrict: '',
    address: '',
    postalcode: '',
    formatted_address: result?.formatted_address ?? '',
    location: {},
    latitude: null,
    longitude: null,
    place_id: result?.place_id ?? '',
  }
  for (const component of result?.address_components ?? []) {
    const field = COMPONENTS[component.types?.[0] as keyof typeof COMPONENTS]
    if (field) address[field] = component.long_name
  }
  const location = result?.geometry?.location
  if (!location) return address
  const { lat: latitude, lng: longitude } = location
  return { ...address, location: { latitude, longitude }, latitude, longitude }
}

export interface PlaceDetails {
  place_id: string
  name?: string
  vicinity?: string
  international_phone_number?: string
  website?: string
  url?: string
  geometry?: { location?: { lat: number; lng: number } }
  opening_hours?: { weekday_text?: string[] }
  photos?: { photo_reference?: string; html_attributions?: string[] }[]
  rating?: number
  user_ratings_total?: number
}

/** A place as the finder's lists hold it; the backend's records carry more. */
export interface FinderPlace extends Place {
  name?: string
  address?: string
  city_name?: string
  search_name?: string
  motor_category?: string
  tags?: string
  is_ev?: unknown
  isUser?: boolean
}

/** The finder's lists by the data name of their tab; "all" holds every place. */
export type FinderLists<P> = Record<string, P[] | null | undefined>

export interface FinderTabLike {
  dataName?: string
}

const uniqueById = <P extends Place>(places: P[]) => {
  const seen = new Set<unknown>()
  return places.filter((place) => !seen.has(place.id) && seen.add(place.id))
}

const SEARCHED = ['search_name', 'name', 'address', 'city_name'] as const

/** The places of which one text holds every word of the search text. */
export function searchDatabyKey<P extends FinderPlace>(places: P[] | null | undefined, text = ''): P[] {
  const words = text.toLowerCase().split(/\s+/).filter(Boolean)
  if (!words.length) return places ?? []
  return (places ?? []).filter((place) => {
    const searched = SEARCHED.map((field) => place[field] ?? '')
      .join(' ')
      .toLowerCase()
    return words.every((word) => searched.includes(word))
  })
}

export function selectDataByTab<P>(lists: FinderLists<P> | null | undefined, tab?: FinderTabLike | null): P[] {
  return lists?.[tab?.dataName || 'all'] ?? []
}

export function selectDataByCategory<P extends FinderPlace>(places: P[], category?: string | null): P[] {
  if (!category || category === TypeCategory.ALL) return places
  const wanted = category.toLowerCase()
  return places.filter(
    (place) =>
      place.motor_category?.toLowerCase() === wanted ||
      place.tags?.toLowerCase().includes(wanted) ||
      (category === TypeCategory.EV && normalizeBoolean(place.is_ev)),
  )
}

const isKnown = (position?: Partial<Coordinates> | null): position is Coordinates =>
  Boolean(position?.latitude && position.longitude)

/** The finder's list: the tab's places of the category that match the text, nearest first where the user is known. */
export function selectTorveData<P extends FinderPlace>(
  lists: FinderLists<P> | null | undefined,
  tab: FinderTabLike | null | undefined,
  text = '',
  position?: Partial<Coordinates> | null,
  category?: string | null,
): P[] {
  if (!tab?.dataName) return uniqueById(searchDatabyKey(lists?.all, text))
  const places = selectDataByCategory(selectDataByTab(lists, tab), category)
  const measured: P[] = isKnown(position) ? setDistance(places, position.latitude, position.longitude) : places
  return uniqueById(searchDatabyKey(measured, text))
}

/** The answers of a search on the tab, nearest first where the user is known. */
export function selectSearchData<P extends FinderPlace>(
  answers: FinderLists<P> | null | undefined,
  tab?: FinderTabLike | null,
  position?: Partial<Coordinates> | null,
): P[] {
  const places = selectDataByTab(answers, tab)
  return uniqueById(isKnown(position) ? setDistance(places, position.latitude, position.longitude) : places)
}

const MARKERS = 16

/**
 * What the finder's map marks: the tab's places nearest to the centre, always the one that is shown, and the user
 * (`isUser`) where the position is given.
 */
export function createMarkerLists<P extends FinderPlace>(
  lists: FinderLists<P> | null | undefined,
  shown?: P | null,
  tab?: FinderTabLike | null,
  centre?: Partial<Coordinates> | null,
  user?: Partial<Coordinates> | null,
): (P | FinderPlace)[] {
  const places = selectDataByTab(lists, tab)
  const nearest: P[] = isKnown(centre) ? setMarkerDistance(places, centre.latitude, centre.longitude) : places
  const marked = uniqueById([...(shown ? [shown] : []), ...nearest.slice(0, MARKERS)])
  const placed = marked.filter((place) => decimal(place.latitude) && decimal(place.longitude))
  return isKnown(user) ? [...placed, { ...user, id: 'user', isUser: true }] : placed
}
