import type { BookingRecord } from '@/data/records/booking'
import type { RatedRecord, RatingFields, RatingLevel } from '@/data/records/rating'
import { SurveyTrxType } from '@/helpers/enums'
import { normalizeBoolean } from '@/helpers/params'
import type { RatingRouteParams } from '../params'

type Id = number | string

export const PAID_ROUTES = ['BookingPaymentSuccessAndRating', 'BookingPaymentSuccess']

/** After a payment it is a service that is rated, even where a message's `type` says what was paid. */
export const ratingParams = (routeName: string, params: RatingRouteParams = {}): RatingRouteParams =>
  PAID_ROUTES.includes(routeName) ? { ...params, type: 'booking' } : params

export type RatedKind = 'booking' | 'walk-in' | 'darurat' | 'order'

export function ratedKind({ type = 'booking', bookingType }: RatingRouteParams): RatedKind {
  if (type !== 'booking') return 'order'
  return bookingType === 'walk-in' || bookingType === 'darurat' ? bookingType : 'booking'
}

/** What kind of order: the catalogue sells parts, too. Whoever names none has bought a motorcycle. */
export function orderKind({ orderType, type }: RatingRouteParams): string {
  const kind = orderType || (type === 'order' ? '' : type) || 'motorcycle'
  return kind === 'h3' ? 'catalogue' : kind
}

/** The satisfaction survey that belongs to what was rated. Roadside services and walk-ins have none. */
export function surveyOf(record: RatedRecord, params: RatingRouteParams) {
  const kind = ratedKind(params)
  if (kind === 'order')
    return { id: record.id ?? -1, type: orderKind(params) === 'motorcycle' ? SurveyTrxType.h1 : SurveyTrxType.h3 }
  return { id: record.id ?? -1, type: SurveyTrxType.h2 }
}

// The rating itself

export interface RatingDraft {
  /** 1 for the first star. */
  stars: number
  tags: Id[]
  message: string
}

const tagsOf = (level?: RatingLevel): Id[] =>
  (level?.tag_rating ?? []).filter(({ is_selected }) => normalizeBoolean(is_selected)).map(({ id }) => id)

/** Whoever has not rated yet begins with all stars. */
export function draftOf({ rating = [], rating_value = 0, rating_message, is_rating }: RatingFields): RatingDraft {
  const stars = normalizeBoolean(is_rating) ? Number(rating_value) || 0 : Math.min(5, rating.length || 5)
  return { stars, tags: tagsOf(rating[stars - 1]), message: rating_message ?? '' }
}

/** A new number of stars begins without tags. */
export const withStars = (draft: RatingDraft, stars: number): RatingDraft => ({ ...draft, stars, tags: [] })

export const withTag = (draft: RatingDraft, id: Id): RatingDraft => ({
  ...draft,
  tags: draft.tags.includes(id) ? draft.tags.filter((tag) => tag !== id) : [...draft.tags, id],
})

export const ratingIdOf = (record: RatingFields, { rating_id }: RatingRouteParams): Id | undefined =>
  record.dataRating?.id || rating_id || undefined

/** What can be changed of a rating. One that exists already can be changed when it is known which one it is. */
export function ratingLocks(record: RatingFields, ratingId: Id | undefined, stars: number) {
  const isRated = normalizeBoolean(record.is_rating)
  const isFixed = record.canUpdate !== undefined && record.canUpdate !== null && !normalizeBoolean(record.canUpdate)
  const isOff = normalizeBoolean(record.rating_button?.is_disabled)
  const isLost = isRated && !ratingId
  const message = isFixed || isOff || isLost
  return { isEdit: isRated && !isLost && !isFixed, stars: isFixed || isLost, tags: message || stars === 0, message }
}

// What the page says of it

export function ratingTitle(record: RatedRecord, kind: RatedKind, routeName: string): string {
  if (record.trx_status_text) return record.trx_status_text
  if (PAID_ROUTES.includes(routeName)) return 'Servis Telah Selesai'
  if (record.order_id) return 'Order telah selesai'
  return kind === 'darurat' ? 'Rating service mekanik' : 'Servis Telah Selesai'
}

const PAY_AT_TILL = 'Harap datang kepada kasir untuk melakukan pembayaran'

/** How the closing page begins. Services at home aren't paid at the till, and a paid one isn't paid again. */
export function closingTexts(kind: RatedKind, isPaidElsewhere: boolean): { title: string; detail: string } {
  if (kind === 'order') return { title: 'Order telah selesai', detail: PAY_AT_TILL }
  if (kind === 'darurat')
    return { title: 'Servis telah selesai', detail: 'Berikut ini adalah bukti biaya servis darurat kamu' }
  const detail = isPaidElsewhere ? 'Terima kasih sudah menggunakan fitur servis kami' : PAY_AT_TILL
  return { title: 'Servis telah selesai', detail }
}

/** Rated already: the closing page only closes. The newer field counts where there is one, and only the number 1. */
export const isClosed = ({ is_has_rating, is_rating }: RatedRecord): boolean => (is_has_rating ?? is_rating) === 1

/** "Rumah - Jl. Melati 5": what somebody calls the place, and where it is. */
export function homePlace(record: RatedRecord): { name?: string; address: string } {
  const inDetail = record.booking_detail as { destination_detail?: { destination?: string } } | null | undefined
  const whole = inDetail?.destination_detail?.destination || record.destination_detail?.destination || ''
  const at = whole.indexOf(' - ')
  return at < 0 ? { address: whole } : { name: whole.slice(0, at), address: whole.slice(at + 3) }
}

/** The points that a service brought; before it is paid the same field holds an offer. */
export const earnedPoints = ({ kirava }: Pick<BookingRecord, 'kirava'>): number =>
  typeof kirava === 'object' ? 0 : Number(kirava) || 0
