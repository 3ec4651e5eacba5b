import type { BookingEstimate, PriceGroup, PriceLine } from '@/data/records/booking'
import type { VoucherRecord } from '@/data/records/voucher'
import { BookingTypeValue } from '@/helpers/enums'
import { state } from '../server/state'
import { pointOf } from '../world/network'
import type { Booking } from './bookings'
import { priceOf, rangeOf, serviceById } from './services'

/** What the mechanic's way to somebody's home costs. */
export const VISIT_FEE = 35_000
export const DOWN_PAYMENT = 50_000

export type Order = Pick<
  Booking,
  'services' | 'coupon' | 'prepaid' | 'discount' | 'vouchers' | 'type' | 'torve' | 'isWarranty'
>

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0)

const prepaidServices = ({ prepaid }: Order) => state.heldPackages.find(({ id }) => id === prepaid)?.services ?? []

const pricesOf = (order: Order) =>
  order.services.flatMap((id) => {
    const service = serviceById(id)
    if (!service) return []
    const isFree = prepaidServices(order).includes(service.id)
    return { service, price: isFree ? 0 : priceOf(service, order.coupon) }
  })

const worthOf = ({ deal, price }: VoucherRecord) => Math.max(0, Number(deal?.data?.price ?? price) || 0)
const nameOf = ({ deal, name }: VoucherRecord) => deal?.data?.name ?? name ?? 'Voucher'

export function totalsOf(order: Order) {
  const prices = pricesOf(order)
  const full = sum(prices.map(({ price }) => price))
  const parts = sum(prices.map(({ service, price }) => Math.min(price, sum(service.parts.map((part) => part.price)))))
  const forTime = Math.round((full * order.discount) / 100 / 500) * 500
  const forVouchers = Math.min(full - forTime, sum(order.vouchers.map(worthOf)))
  const visit = order.type === BookingTypeValue.HOME ? VISIT_FEE : 0
  const discount = forTime + forVouchers
  return { prices, full, parts, forTime, discount, visit, total: full - discount + visit }
}

/** Large workshops take a down payment for large orders. */
const takesDownPayment = (order: Order, total: number) => pointOf(order.torve)?.category === 'Utama' && total >= 200_000

export function estimateOf(order: Order): BookingEstimate {
  const { full, parts, discount, visit, total } = totalsOf(order)
  const { least, most } = rangeOf(total - visit)
  const labour = rangeOf(full - parts)
  return {
    toggle_minmax: state.priceRanges.on ? 1 : 0,
    service_price: full - parts,
    sparepart_price: parts,
    total_price: total - visit,
    discount,
    total_min_price: least,
    total_max_price: most,
    service_min_price: labour.least,
    service_max_price: labour.most,
    home_service_price: visit ? total : 0,
    visit_fee: visit,
    is_service_default: 0,
    service_default_msg: total - visit ? '' : 'Gratis',
    dp_is_available_data: takesDownPayment(order, total)
      ? {
          pop_up: {
            title: 'Bayar DP, jadwalmu aman',
            content: 'DP Rp 50.000 dipotong dari biaya servis, dan hangus jika servis dibatalkan.',
            button: { yes: { text: 'BAYAR DP' }, no: { text: 'Lewati' } },
          },
        }
      : null,
  }
}

/** What is left to pay. */
export const owed = (booking: Booking) =>
  Math.max(0, totalsOf(booking).total - (booking.dp?.status === 'Settlement' ? booking.dp.amount : 0))

/** The bill, line by line. The app adds the way to the person's home, which the total holds already. */
export function billOf(booking: Booking): PriceGroup[] {
  const { prices, forTime, full } = totalsOf(booking)
  let left = full - forTime
  // A voucher takes off no more than there is.
  const taken = (voucher: VoucherRecord) => {
    const amount = Math.min(left, worthOf(voucher))
    left -= amount
    return amount
  }
  const plain = (text: string, value: number): PriceLine => ({ text, value, min: false, is_final: false })
  const off = (text: string, value: number): PriceLine => ({ text, value, min: true, is_final: false })
  return [
    {
      title: 'Servis Regular',
      data: [
        ...prices.map(({ service, price }) => plain(service.name, price)),
        ...(forTime ? [off(`Diskon jadwal ${booking.discount}%`, forTime)] : []),
        ...booking.vouchers.map((voucher) => off(nameOf(voucher), taken(voucher))),
        ...(booking.dp?.status === 'Settlement' ? [off('DP yang sudah dibayar', booking.dp.amount)] : []),
        { ...plain('Total Biaya', owed(booking)), is_final: true },
      ],
    },
  ]
}
