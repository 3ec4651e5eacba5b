/** Where a payment is made: on a web page, with a code that any bank's app scans, or at the workshop's till. */
export type PaymentPage = 'web' | 'code' | 'till'

interface PaymentWay {
  /** As the backend's lists name it, in small letters or capitals. */
  code: string
  /** What some of the backend's answers call it instead. */
  otherNames?: readonly string[]
  name: string
  icon: string
  page: PaymentPage
}

/**
 * Every way to pay that the app knows. A new one is one more entry: wherever the backend offers it, it is shown with its
 * picture and leads to the feature's own page of that kind. What doesn't stand here isn't offered.
 */
export const PAYMENT_WAYS = [
  { code: 'orvelpay', otherNames: ['orvelpay-bi'], name: 'OrvelPay', icon: 'iconOrvelPay', page: 'web' },
  { code: 'qris', otherNames: ['doku', 'saku'], name: 'QRIS', icon: 'iconQRIS', page: 'code' },
  { code: 'cashier', name: 'Bayar di Kasir', icon: 'iconCashierPayment', page: 'till' },
] as const satisfies readonly PaymentWay[]

type KnownWay = (typeof PAYMENT_WAYS)[number]
export type PaymentMethodCode = KnownWay['code']

/** The group's own wallet: it has to be linked first, and may take fees. */
export const WALLET = 'orvelpay' satisfies PaymentMethodCode

export function wayToPay(name?: string | null): (PaymentWay & Pick<KnownWay, 'code' | 'icon'>) | undefined {
  const code = String(name ?? '').toLowerCase()
  return PAYMENT_WAYS.find((way: PaymentWay) => way.code === code || way.otherNames?.includes(code))
}

export const isPaidOnline = (name?: string | null) => ['web', 'code'].includes(wayToPay(name)?.page ?? '')

/** Some checkouts want the name of the company that runs QRIS. */
export const checkoutCode = (code: string) => (code === 'qris' ? 'doku' : code)
