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

/** What is to be paid. */
export const priceOf = (payment?: BookingPaymentInfo | null): Amount =>
  Number(payment?.price) ? payment?.price : payment?.amount

/**
 * The booking is cancelled, or its bill is no longer the one that the code was made for. Some bills never show their code,
 * and some name only what the points leave to pay.
 */
export function isCodeWithdrawn(
  { status, payment }: Pick<BookingRecord, 'status' | 'payment'>,
  code: BookingPaymentInfo,
) {
  if (Number(status) < 0) return true
  const [present, price] = [payment, code].map((info) => Number(priceOf(info)))
  const { billed = price } = code
  return (
    payment?.status === 'Pending' &&
    !payment.qr &&
    Boolean(present && billed) &&
    ![price, Number(billed)].includes(present)
  )
}
