import type { BookingPaymentInfo, BookingPaymentOption, BookingRecord } from '@/data/records/booking'
import { now } from '@/helpers/clock'
import { readMoment } from '@/helpers/dates'
import type { Amount } from '@/helpers/numbers'
import { normalizeBoolean } from '@/helpers/params'
import { wayToPay } from '@/helpers/payments'

/** The down payment, or the final bill. */
export type PaymentPart = 'dp' | 'final'

export const partOfRoute = (name: string): PaymentPart => (name === 'BookingDpSelectPayment' ? 'dp' : 'final')
export const paymentRoute = (type?: string) => (type === 'dp' ? 'BookingDpSelectPayment' : 'BookingSelectPayment')

/** What the payment pages are opened with. Whoever pays otherwise still gives the same points. */
export const toBePaid = ({ booking_number, booking_detail, payment }: BookingRecord) => ({
  booking_number,
  workshop_id: booking_detail?.workshop_id,
  ...(payment?.point && { point: payment.point }),
})

export const PAYMENT_CONFIRMED = {
  title: 'Pembayaran Terkonfirmasi',
  description: 'Pembayaranmu telah dikonfirmasi. Terima kasih telah melakukan servis dengan Torve.',
}

/** An option costs what it says itself while a down payment is made; a bill is the same with every one. */
export const amountToPay = (part: PaymentPart, listed: Amount, chosen?: BookingPaymentOption): Amount =>
  part === 'dp' && chosen ? chosen.value : listed

export const payable = (options?: BookingPaymentOption[] | null): BookingPaymentOption[] =>
  (Array.isArray(options) ? options : []).filter(({ code, is_active }) => normalizeBoolean(is_active) && wayToPay(code))

/** The money for it is there, whichever way it came. */
export const isSettled = ({ payment }: Pick<BookingRecord, 'payment'>, part: PaymentPart): boolean =>
  payment?.status === 'Settlement' && (payment.type === 'dp') === (part === 'dp')

/** There is a code, and its time isn't over. */
export const canStillScan = (payment?: BookingPaymentInfo | null, at = now()): boolean =>
  Boolean(payment?.qr) && !(readMoment(payment?.expired_at).getTime() <= at)

/** Nobody has paid yet, and there is no code to do so: the bill has changed, or the booking is cancelled. */
export const isCodeWithdrawn = ({ status, payment }: Pick<BookingRecord, 'status' | 'payment'> = {}): boolean =>
  Number(status) < 0 || (payment?.status === 'Pending' && !payment.qr)
