import { costs, type Terms } from '@/data/agreed'
import type { HomecomingLeg, HomecomingTraveller, SeatType } from '@/data/records/homecoming'
import type { Amount } from '@/helpers/numbers'
import { departureTime, type MbbvScheduleTrip } from '../api/mbbvService'

/** A booked seat, as the cards show it. */
export interface RouteSeat {
  passengerName?: string
  name?: string
  busName?: string | null
  busNumber?: string | null
  seatNumber?: number | string | null
  seatId?: number | null
}

/** What the cards need of a trip: one of the schedule, or one way of an order. */
type ShownTrip = Partial<
  Pick<
    MbbvScheduleTrip,
    | 'originName'
    | 'originAlias'
    | 'destinationName'
    | 'destinationAlias'
    | 'scheduleTime'
    | 'motorTime'
    | 'passengerOriginLocation'
    | 'passengerDestinationLocation'
    | 'motorOriginLocation'
    | 'motorDestinationLocation'
  >
> & { key?: string; seats?: RouteSeat[] }

/** One row of a route card. */
export interface MbbvRouteRow {
  tag: string
  datetime: string
  from: string
  to: string
  fromDetail: string
  toDetail: string
  seats?: RouteSeat[]
}

export interface GroupedRouteRow extends MbbvRouteRow {
  titleDetail: string
  type: SeatType
  raw: ShownTrip & { type: SeatType }
}

/** Members of these levels may also take the extra seats. */
export const isTierEligible = (level?: string | null) => /racer|champion/i.test(level ?? '')

const atLeastNone = (count?: number) => (count === undefined ? undefined : Math.max(0, count))
const isNone = (count?: number) => count !== undefined && count <= 0

/** How many seats somebody may still book on a trip, one way or for a round trip. */
function quotaOf({ data }: MbbvScheduleTrip, isRoundTrip: boolean, isEligible: boolean) {
  const [regularQuota, regularQuotaAvailable, extraQuota, extraQuotaAvailable] = (
    isRoundTrip
      ? [
          data.quota_round_trip,
          data.quota_round_trip_available,
          data.quota_round_trip_tier,
          data.quota_round_trip_tier_available,
        ]
      : [
          data.quota_one_trip,
          data.quota_one_trip_available,
          data.quota_one_way_trip_tier,
          data.quota_one_way_trip_tier_available,
        ]
  ).map(atLeastNone)
  const isCounted = regularQuotaAvailable !== undefined || (isEligible && extraQuotaAvailable !== undefined)
  const remainingSlot = (regularQuotaAvailable ?? 0) + (isEligible ? (extraQuotaAvailable ?? 0) : 0)
  return {
    regularQuota,
    regularQuotaAvailable,
    extraQuota,
    extraQuotaAvailable,
    remainingSlot,
    isExtraAvailable: isEligible && isNone(regularQuotaAvailable) && Number(extraQuotaAvailable) > 0,
    isExtraQuotaEmpty: isNone(extraQuotaAvailable),
    isRegularQuotaEmpty: isNone(regularQuotaAvailable),
    // A trip whose seats nobody has counted is not sold out.
    isQuotaEmpty: isCounted && remainingSlot <= 0,
  }
}

export type QuotaTrip = MbbvScheduleTrip & ReturnType<typeof quotaOf>

/** The trips with what is left on them for this person. */
export const createScheduleFilteredList = (
  trips: MbbvScheduleTrip[] | undefined,
  isRoundTrip: boolean,
  isEligible: boolean,
): QuotaTrip[] | undefined => trips?.map((trip) => ({ ...trip, ...quotaOf(trip, isRoundTrip, isEligible) }))

/** "Jakarta (JKT)". */
export const placeName = (name?: string | null, code?: string | null) =>
  [name, code && `(${code})`].filter(Boolean).join(' ')

const placesOf = (trip: ShownTrip) => ({
  from: placeName(trip.originName, trip.originAlias),
  to: placeName(trip.destinationName, trip.destinationAlias),
})

const passengerRow = (trip: ShownTrip) => ({
  ...placesOf(trip),
  datetime: trip.scheduleTime ?? '',
  fromDetail: trip.passengerOriginLocation ?? '',
  toDetail: trip.passengerDestinationLocation ?? '',
  seats: trip.seats ?? [],
})

/** The passengers' way and the motorcycle's. */
export const createScheduleValueFromTrip = (trip: ShownTrip): MbbvRouteRow[] => [
  { tag: 'Penumpang', ...passengerRow(trip) },
  {
    tag: 'Motor',
    ...placesOf(trip),
    datetime: trip.motorTime ?? '',
    fromDetail: trip.motorOriginLocation ?? '',
    toDetail: trip.motorDestinationLocation ?? '',
  },
]

/** One way of an order in the form of a trip, with the seats of both passengers. */
export function parseDataSchedule(leg?: HomecomingLeg | null, passengers: Pick<HomecomingTraveller, 'name'>[] = []) {
  if (!leg) return undefined
  const { passenger_departure_schedule: bus, motor_departure_schedule: truck } = leg
  return {
    key: leg.code,
    originName: leg.from,
    destinationName: leg.to,
    originAlias: leg.from_code,
    destinationAlias: leg.to_code,
    scheduleTime: departureTime(bus),
    motorTime: departureTime(truck),
    passengerOriginLocation: bus?.departure_location,
    passengerDestinationLocation: bus?.destination_location,
    motorOriginLocation: truck?.departure_location,
    motorDestinationLocation: truck?.destination_location,
    seats: [1, 2].map((number) => {
      const seat = leg.seat?.find(({ passenger_number }) => Number(passenger_number) === number)
      return {
        seatId: seat?.seat_id,
        seatNumber: seat?.seat_number,
        busNumber: seat?.bus_name ?? seat?.provider ?? seat?.bus_number ?? seat?.bus_code ?? '-',
        busName: seat?.bus_name ?? seat?.provider,
        name: passengers[number - 1]?.name ?? `Penumpang ${number}`,
      }
    }),
    data: leg,
  }
}

/** The way there and the way back, one row each. */
export function createScheduleTripGrouped(departure?: ShownTrip | null, back?: ShownTrip | null): GroupedRouteRow[] {
  const row = (trip: ShownTrip | null | undefined, type: SeatType, tag: string, titleDetail: string) =>
    trip?.originName ? [{ tag, titleDetail, type, ...passengerRow(trip), raw: { ...trip, type } }] : []
  return [
    ...row(departure, 'departure', 'Pergi', 'Detail Keberangkatan'),
    ...row(back, 'return', 'Pulang', 'Detail Kepulangan'),
  ]
}

const seatText = ({ busName, busNumber, seatNumber }: RouteSeat) =>
  seatNumber ? [`Bus ${busName ?? busNumber ?? '-'} / Kursi ${seatNumber}`] : []

const wayTerms = (trip?: ShownTrip | null, way = ''): Terms => ({
  [`Jadwal bus${way}`]: trip?.scheduleTime,
  [`Tempat naik bus${way}`]: trip?.passengerOriginLocation,
  [`Tempat turun bus${way}`]: trip?.passengerDestinationLocation,
  [`Kursi bus${way}`]: trip?.seats?.flatMap(seatText).join(', '),
  [`Jadwal motor${way}`]: trip?.motorTime,
  [`Tempat antar motor${way}`]: trip?.motorOriginLocation,
  [`Tempat ambil motor${way}`]: trip?.motorDestinationLocation,
})

/** What somebody agrees to who travels so: the price, when, from where to where, and on which seat. */
export const tripTerms = (price: Amount, departure?: ShownTrip | null, back?: ShownTrip | null): Terms => ({
  Harga: costs(price),
  ...wayTerms(departure),
  ...wayTerms(back, ' pulang'),
})

/** What the trips cost together; a missing price counts as nothing. */
export const totalPrice = (...trips: (Pick<MbbvScheduleTrip, 'price'> | null | undefined)[]) =>
  trips.reduce((total, trip) => total + (Number(trip?.price) || 0), 0)

export const getUserMessageByStatus = () =>
  'Pembayaran yang telah melebihi batas waktu dianggap hangus dan uang yang sudah masuk  tidak dapat ditarik kembali.'
