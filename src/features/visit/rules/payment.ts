import type { BookingPaymentInfo, BookingPaymentOption } from '@/data/records/booking'
import { readMoment } from '@/helpers/dates'
import type { Amount } from '@/helpers/numbers'

/** The down payment, or the final bill. */
export type PaymentPart = 'dp' | 'final'

export const partOfRoute = (name: string): PaymentPart => (name === 'BookingDpSelectPayment' ? 'dp' : 'final')
export const paymentRoute = (type?: string) => (type === 'dp' ? 'BookingDpSelectPayment' : 'BookingSelectPayment')

export const PAYMENT_CONFIRMED = {
  title: 'Pembayaran Terkonfirmasi',
  description: 'Pembayaranmu telah dikonfirmasi. Terima kasih telah melakukan servis dengan Torve.',
}

/** An option costs what it says itself while a down payment is made; a bill is the same with every one. */
export const amountToPay = (part: PaymentPart, listed: Amount, chosen?: BookingPaymentOption): Amount =>
  part === 'dp' && chosen ? chosen.value : listed

/** Every way of paying that leads somewhere from here. */
const ROADS = ['orvelpay', 'qris', 'cashier']

export const payable = (options?: BookingPaymentOption[] | null): BookingPaymentOption[] =>
  Array.isArray(options) ? options.filter(({ code }) => ROADS.includes(String(code).toLowerCase())) : []

/** There is a code, and its time isn't over. */
export const canStillScan = (payment?: BookingPaymentInfo | null, now = Date.now()): boolean =>
  Boolean(payment?.qr) && !(readMoment(payment?.expired_at).getTime() <= now)
