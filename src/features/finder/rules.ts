import type { TorveRecord } from '@/data/records/torve'
import type { Coordinate, Region } from '@/device/map'
import { getDay } from '@/helpers/dates'
import { type Amount, normalizeLatLng } from '@/helpers/numbers'
import { getDistanceFromLatLonInKm, middlePoint, toRad } from '@/helpers/places'

/** How much of the map is to be seen. */
export type Span = Required<Pick<Region, 'latitudeDelta' | 'longitudeDelta'>>
export const NEAR: Span = { latitudeDelta: 0.0152, longitudeDelta: 0.00121 }
export const WIDE: Span = { latitudeDelta: 0.0152, longitudeDelta: 0.0121 }

type Located = { latitude?: Amount; longitude?: Amount }

/** Where a place lies, whichever way its record writes it; nothing for a place without a usable position. */
export function coordinateOf(place?: Located | null): Coordinate | undefined {
  const [latitude, longitude] = [normalizeLatLng(place?.latitude), normalizeLatLng(place?.longitude)]
  return latitude && longitude ? { latitude, longitude } : undefined
}

/** Kilometres between two points as the crow flies. */
export const kilometresBetween = (from: Coordinate, to: Coordinate) =>
  getDistanceFromLatLonInKm(from.latitude, from.longitude, to.latitude, to.longitude)

/** The part of the map that shows both ends of a way. */
export function regionBetween(from: Coordinate, to: Coordinate) {
  const span = 0.0098 * kilometresBetween(from, to)
  const middle = middlePoint(from.latitude, from.longitude, to.latitude, to.longitude)
  return { ...middle, latitudeDelta: span, longitudeDelta: span }
}

/** The line that says when a place is open today. */
export function hoursOfToday(place: TorveRecord): string {
  if (place.type === 'gasStation') return place.opening?.[getDay()] ?? ''
  const hours = [place.open_hour, place.closed_hour].filter(Boolean).join(' - ')
  return `Buka hari ini: ${hours || '-'}`
}

interface Sight {
  /** Of the map, in points. */
  width: number
  height: number
  /** What a sheet hides of it at the bottom. */
  covered: number
  maxZoom: number
}

/** The map's region that has the point in the middle of what a sheet leaves free. */
export function regionAbove(point: Coordinate, span: Span, { width, height, covered, maxZoom }: Sight): Region {
  const squeeze = Math.cos(toRad(point.latitude))
  const perPoint = Math.max(
    span.latitudeDelta / height,
    (span.longitudeDelta * squeeze) / width,
    (360 * squeeze) / (256 * 2 ** maxZoom),
  )
  return { ...span, latitude: point.latitude - (covered / 2) * perPoint, longitude: point.longitude }
}
