import type { BookingRecord, PriceGroup, PriceLine } from '@/data/records/booking'
import type { MdConfig } from '@/data/records/config'
import { isHomeBooking } from '@/features/booking'
import { BookingStatus } from '@/helpers/enums'
import { normalizeBoolean } from '@/helpers/params'

/** Bookings of the newer flow check in with a QR code and keep their vouchers on the server. */
export const isNewFlow = (config?: MdConfig, booking?: Pick<BookingRecord, 'new_booking_flow'> | null): boolean =>
  normalizeBoolean(config?.new_booking_flow || booking?.new_booking_flow)

/** Nothing of the service is left to pay. */
export const isBillPaid = ({ status, payment }: Pick<BookingRecord, 'status' | 'payment'>): boolean =>
  status === BookingStatus.FINISHED && payment?.type !== 'dp' && payment?.status === 'Settlement'

/** The first free service takes no voucher; any other booking does at one point of its way, until it is paid. */
export function canChangeVoucher(
  booking: Pick<BookingRecord, 'new_booking_flow' | 'status' | 'kpb' | 'payment'> | null | undefined,
  config?: MdConfig,
): boolean {
  if (!booking || booking.kpb?.type === 'KPB1' || isBillPaid(booking)) return false
  if (!isNewFlow(config, booking)) return booking.status === BookingStatus.CHECKED_IN
  return (
    booking.status === BookingStatus.IN_SERVICE ||
    (booking.status === BookingStatus.FINISHED && normalizeBoolean(config?.change_voucher_after_check_in))
  )
}

type Priced = Pick<BookingRecord, 'bookingType' | 'visit_fee'>

/** What the way to the person's home costs. */
export const visitFeeRow = (booking?: Priced | null): PriceLine | null =>
  isHomeBooking(booking) && booking?.visit_fee
    ? { text: 'Biaya Servis Kunjung', value: booking.visit_fee, min: false, is_final: false }
    : null

/** The price groups, with the way to the person's home among the regular services. */
export function withVisitFee(groups: PriceGroup[] | null | undefined, booking?: Priced | null): PriceGroup[] {
  const fee = visitFeeRow(booking)
  return (groups ?? []).map((group) => {
    const { title = '', data = [] } = group
    return fee && /regular/i.test(title) ? { ...group, data: [...data.slice(0, 2), fee, ...data.slice(2)] } : group
  })
}

/** The person still has to make the down payment. */
export const isDownPaymentPending = ({ payment }: Pick<BookingRecord, 'payment'>): boolean =>
  payment?.type === 'dp' && payment.status === 'Pending'

/** The points that could pay a part of the bill. The till takes none. */
export const pointsOffer = (booking?: Pick<BookingRecord, 'user_kirava' | 'payment_is_available'>) =>
  normalizeBoolean(booking?.payment_is_available) ? booking?.user_kirava : undefined
