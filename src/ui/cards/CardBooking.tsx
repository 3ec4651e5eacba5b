import { StyleSheet, View } from 'react-native'
import type { BookingRecord } from '@/data/records/booking'
import type { MdConfig } from '@/data/records/config'
import { formatDate } from '@/helpers/dates'
import { BookingStatus, BookingTypeValue, emergencyStatus } from '@/helpers/enums'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { bookingCardStyles as look } from '@/ui/cards/bookingCardStyles'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { InfoSticker } from '@/ui/texts/InfoSticker'
import { appMetrics } from '@/ui/theme'

const DONE = 'Servis telah selesai'
const RUNNING = 'Servis sedang berlangsung'
const BOOKED = 'Servis telah dipesan'
const CANCELLED = 'Servis telah dibatalkan'

const {
  BOOKING_CREATED,
  MECHANIC_ASSIGNED,
  MECHANIC_CONFIRMED,
  MECHANIC_CHECK_IN,
  USER_CHECK_IN,
  ON_PROGRESS,
  MECHANIC_CHECKOUT,
  SERVICE_FINISHED,
} = emergencyStatus

const EMERGENCY_TEXTS = new Map<number, string>([
  [SERVICE_FINISHED, DONE],
  [MECHANIC_CHECKOUT, DONE],
  [ON_PROGRESS, RUNNING],
  ...[BOOKING_CREATED, MECHANIC_ASSIGNED, MECHANIC_CONFIRMED, MECHANIC_CHECK_IN, USER_CHECK_IN].map(
    (status): [number, string] => [status, BOOKED],
  ),
])

const TEXTS = new Map<number, string>([
  [BookingStatus.FINISHED, DONE],
  [BookingStatus.IN_SERVICE, RUNNING],
])

const ICONS: Record<string, string> = { [DONE]: 'iconDone', [CANCELLED]: 'iconCancelRed' }

interface StatusQuestion {
  /** A number, or the same as text. */
  status?: number | string | null
  isEmergency?: boolean
  isHistory?: boolean
}

/** What a booking's card says of it. */
export function bookingStatusText({ status, isEmergency, isHistory }: StatusQuestion): string {
  const code = status === null || status === undefined || status === '' ? Number.NaN : Number(status)
  const help = isEmergency ? EMERGENCY_TEXTS.get(code) : undefined
  if (help) return help
  // A cancelled service is over, too, but never became one.
  if (code === BookingStatus.CANCELLED || code === BookingStatus.CANCELLED_BY_WORKSHOP) return CANCELLED
  return isHistory ? DONE : (TEXTS.get(code) ?? BOOKED)
}

interface CardBookingProps {
  data: Omit<BookingRecord, 'status'> & Pick<StatusQuestion, 'status'>
  hasInfoSticker?: boolean
  infoStickerText?: string
  infoStickerVariant?: string
  /** "Lihat Detail" at the foot. */
  showTextDetail?: boolean
  handleDetail?: () => unknown
  /** The service is among those of earlier days. */
  isHistory?: boolean
  mdConfig?: MdConfig
}

const PLACES: Record<string, string> = { [BookingTypeValue.HOME]: 'Servis di Rumah', darurat: 'Servis Darurat' }

/** One service that was booked, or help on the road. */
export function CardBooking({
  data,
  hasInfoSticker = false,
  infoStickerText,
  infoStickerVariant,
  showTextDetail = false,
  handleDetail,
  isHistory,
}: CardBookingProps) {
  const { booking_detail, vehicle, booking_code, kpb, bookingType = '' } = data
  const isEmergency = bookingType.toLowerCase() === 'darurat'
  const text = bookingStatusText({ status: data.status, isEmergency, isHistory })
  const { torve, date_book, time_slot } = booking_detail ?? {}
  const facts = [date_book && formatDate(date_book, 'DD MMM YYYY'), time_slot?.slice(0, 5)].filter(Boolean).join(', ')
  return (
    <BaseTouch onPress={handleDetail} disabled={!handleDetail} style={[look.cardWrapper, styles.card]}>
      {kpb?.type ? (
        <View style={look.kpbCardContainer}>
          <Text bold size11 white>
            {kpb.type}
          </Text>
        </View>
      ) : null}
      <View style={[look.centerRow, styles.status]}>
        <SvgIcon name={ICONS[text] ?? 'iconTimeProcess'} />
        <Text semibold style={look.mainTextStyle}>
          {text}
        </Text>
      </View>
      {booking_code ? (
        <View style={look.bookingCodeContainer}>
          <Text style={look.textLabel}>Kode Booking</Text>
          <Text bold main size16>
            {booking_code}
          </Text>
        </View>
      ) : null}
      <View style={look.mainContent}>
        <Text semibold numberOfLines={2} style={look.mainTextStyle}>
          {torve || '-'}
        </Text>
        {PLACES[bookingType.toLowerCase()] ? (
          <Text style={look.textLabel}>{PLACES[bookingType.toLowerCase()]}</Text>
        ) : null}
      </View>
      <View style={styles.facts}>
        {facts ? <Fact icon="iconCalender" text={facts} /> : null}
        {vehicle?.vehicle_number ? <Fact icon="motorMini" text={vehicle.vehicle_number} /> : null}
      </View>
      {hasInfoSticker && infoStickerText ? <InfoSticker text={infoStickerText} variant={infoStickerVariant} /> : null}
      {showTextDetail ? (
        <View style={[look.textDetailContainer, styles.detail]}>
          <Text semibold main size12>
            Lihat Detail
          </Text>
        </View>
      ) : null}
    </BaseTouch>
  )
}

const Fact = ({ icon, text }: { icon: string; text: string }) => (
  <View style={[look.centerRow, styles.fact]}>
    <SvgIcon name={icon} size={16} />
    <Text style={look.textTime}>{text}</Text>
  </View>
)

const { gutter } = appMetrics

const styles = StyleSheet.create({
  card: { gap: 12, marginBottom: 0, padding: gutter.base },
  status: { gap: gutter.small },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: gutter.base, rowGap: gutter.small },
  fact: { gap: 6 },
  detail: { minHeight: 0 },
})
