import type { BookingRecord, PriceGroup, PriceLine } from '@/data/records/booking'
import type { MdConfig } from '@/data/records/config'
import { isHomeBooking, isNewFlow } from '@/features/booking'
import { BookingStatus } from '@/helpers/enums'
import { normalizeBoolean } from '@/helpers/params'

/** Nothing of the service is left to pay. */
export const isBillPaid = ({ status, payment }: Pick<BookingRecord, 'status' | 'payment'>): boolean =>
  status === BookingStatus.FINISHED && payment?.status === 'Settlement'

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

/**
 * The price groups, with the way to the person's home among the regular services: third, but never below the total that
 * it is a part of. `isAlwaysTold`: also while nobody knows yet what it costs.
 */
export function withVisitFee(
  groups: PriceGroup[] | null | undefined,
  booking?: Priced | null,
  isAlwaysTold = false,
): PriceGroup[] {
  const { visit_fee: value } = booking ?? {}
  if (!isHomeBooking(booking) || !(value || isAlwaysTold)) return groups ?? []
  const fee: PriceLine = { text: 'Biaya Servis Kunjung', value, min: false, is_final: false }
  return (groups ?? []).map((group) => {
    const { title = '', data = [] } = group
    if (!/regular/i.test(title)) return group
    const total = data.findIndex(({ is_final }) => normalizeBoolean(is_final))
    const at = total < 0 ? 2 : Math.min(2, total)
    return { ...group, data: [...data.slice(0, at), fee, ...data.slice(at)] }
  })
}

/** The person still has to make the down payment. */
export const isDownPaymentPending = ({ payment }: Pick<BookingRecord, 'payment'>): boolean =>
  payment?.type === 'dp' && payment.status === 'Pending'

/** The points that could pay a part of the bill. The till takes none. */
export const pointsOffer = (booking?: Pick<BookingRecord, 'user_kirava' | 'payment_is_available'>) =>
  normalizeBoolean(booking?.payment_is_available) ? booking?.user_kirava : undefined
