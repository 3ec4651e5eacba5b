import type { TorveRecord } from '@/data/records/finder'
import type { Coordinate, Region } from '@/device/maps/map'
import { getDay, getDayByIndex } from '@/helpers/dates'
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
const kilometresBetween = (from: Coordinate, to: Coordinate) =>
  getDistanceFromLatLonInKm(from.latitude, from.longitude, to.latitude, to.longitude)

/** The part of the map that shows both ends of a way. */
export function regionBetween(from: Coordinate, to: Coordinate) {
  const span = 0.0098 * kilometresBetween(from, to)
  const middle = middlePoint(from.latitude, from.longitude, to.latitude, to.longitude)
  return { ...middle, latitudeDelta: span, longitudeDelta: span }
}

/** The line that says when a place is open today. One that tells its week, and nothing of today, is closed. */
export function hoursOfToday(place: TorveRecord): string {
  if (place.type === 'gasStation') return place.opening?.[getDay()] ?? ''
  const hours = [place.open_hour, place.closed_hour].filter(Boolean).join(' - ')
  if (!hours && place.schedule?.data?.length) return 'Hari ini tutup'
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

const KILOMETRES_PER_DEGREE = 111
/** So many of the nearest places are worth seeing at first. */
const FIRST_SIGHT = 4

/** How much of the map shows the person with the nearest places around. */
export function overviewOf(user: Coordinate, places: Located[]): Span {
  const distances = places.flatMap((place) => {
    const point = coordinateOf(place)
    return point ? [kilometresBetween(user, point)] : []
  })
  const reach =
    distances
      .sort((one, other) => one - other)
      .slice(0, FIRST_SIGHT)
      .at(-1) ?? 0
  const span = Math.min(Math.max((2.3 * reach) / KILOMETRES_PER_DEGREE, 0.03), 0.6)
  return { latitudeDelta: span, longitudeDelta: span }
}

/** Whoever moves the map away from their own position wants to see more places. */
export function wantsMore(user?: Coordinate, before?: Coordinate, now?: Coordinate): boolean {
  if (!user || !before || !now) return false
  return kilometresBetween(user, now) - kilometresBetween(before, now) > 1
}

export type Star = 'iconStarActive' | 'iconStarHalf' | 'iconStar'

/** A full star for every whole point, half a one for any fraction, and empty ones up to five. */
export function starsOf(rating: number): Star[] {
  const full = Math.max(0, Math.trunc(rating))
  const stars: Star[] = Array.from({ length: full }, () => 'iconStarActive')
  if (rating > full) stars.push('iconStarHalf')
  while (stars.length < 5) stars.push('iconStar')
  return stars
}

/** The figures of a rating: lists carry them themselves, details one level down. */
export const ratingOf = ({ rating }: TorveRecord) => rating?.data ?? rating ?? undefined

type DayHours = [day: string, hours: string]

/** The weeks of a place: a dealer's first, then the workshop's. */
export function weeksOf({ tags, schedule, dealerSchedule }: TorveRecord): { title?: string; rows: DayHours[] }[] {
  const isRole = (role: string) => typeof tags === 'string' && tags.includes(role)
  const dealer = (dealerSchedule?.data ?? []).map(({ day = '', time = '' }): DayHours => [day, time])
  const workshop = (schedule?.data ?? []).map(
    ({ day, open_hour, closed_hour }): DayHours => [
      getDayByIndex(day),
      [open_hour, closed_hour].filter(Boolean).join(' - ') || '-',
    ],
  )
  return [
    { title: dealerSchedule?.title, rows: isRole('1') ? dealer : [] },
    { title: schedule?.title, rows: isRole('2') ? workshop : [] },
  ].filter(({ rows }) => rows.length)
}

/** The hours of an electric place, for the week and for its end. */
export function electricHours(place: TorveRecord): DayHours[] {
  if (place['24_hours']) return [['Senin - Minggu', '24 Jam']]
  const { weekday_open, weekday_close, weekend_open, weekend_close } = place
  return [
    ...(weekday_open && weekday_close ? [['Senin - Jumat', `${weekday_open} - ${weekday_close}`] as DayHours] : []),
    ...(weekend_open && weekend_close ? [['Sabtu - Minggu', `${weekend_open} - ${weekend_close}`] as DayHours] : []),
  ]
}

/** A flag that may come as a number in a text. */
export const isSet = (flag: unknown) => Boolean(typeof flag === 'string' ? Number(flag) : flag)

/** So many rows a picker's search shows; as many places of its answer say why they stand there. */
const ROWS = 5

export interface PickRow {
  place: TorveRecord
  /** One of the first places of the answer. */
  hasBadge: boolean
}

/** The first places that the text fits. Without a text it may be the person's favourites alone. */
export function pickRows(places: TorveRecord[], text: string, favouritesFirst: boolean): PickRow[] {
  const wanted = text.trim().toLowerCase()
  const fits = ({ name, search_name = name, star, is_dealer }: TorveRecord) =>
    wanted || !favouritesFirst ? search_name?.toLowerCase().includes(wanted) : Boolean(star || is_dealer)
  return places
    .map((place, index) => ({ place, hasBadge: index < ROWS }))
    .filter(({ place }) => fits(place))
    .slice(0, ROWS)
}
