import { type MotorCatalogProduct, MotorPriceType } from '@/data/records/catalogue'
import { type Amount, formatPrice, normalizeToNumber } from '@/helpers/numbers'

type Priced = Pick<MotorCatalogProduct, 'price' | 'otr_price' | 'min_otr_price' | 'max_otr_price'>

/** A model still to come has a range instead of a price. One from 0 to 0 is none. */
export const hasPriceRange = ({ min_otr_price, max_otr_price }: Priced) =>
  normalizeToNumber(min_otr_price) > 0 && normalizeToNumber(max_otr_price) > 0

/** Both ends of a range. A line may break between them, not within. */
export const rangeText = (lowest: Amount, highest: Amount) =>
  [lowest, highest].map((price) => formatPrice(price, { prefix: 'Rp\u00a0' })).join(' - ')

/** What a variant costs. Its page knows `otr_price`, lists know `price`; 0 is no price. */
export function getMotorPrice(product: Priced): { type: MotorPriceType; price: number; text: string } {
  const { otr_price, price, min_otr_price, max_otr_price } = product
  if (hasPriceRange(product)) {
    const text = rangeText(min_otr_price, max_otr_price)
    return { type: MotorPriceType.rangePrice, price: normalizeToNumber(min_otr_price), text }
  }
  const amount = normalizeToNumber((otr_price === '' ? null : otr_price) ?? price)
  return amount > 0
    ? { type: MotorPriceType.normal, price: amount, text: formatPrice(amount) }
    : { type: MotorPriceType.priceNotYet, price: 0, text: '' }
}

/** The same, for a place where something has to stand. */
export const priceText = (product: Priced) => getMotorPrice(product).text || 'Harga Belum Tersedia'

/** What so many of a motorcycle cost. Of a model that is still to come both ends of its range. */
export const orderPrice = (motor?: Priced | null, qty = 1) => {
  const prices = motor && hasPriceRange(motor) ? [motor.min_otr_price, motor.max_otr_price] : [motor?.otr_price]
  return prices.map((price) => formatPrice(normalizeToNumber(price) * qty, { empty: '0' })).join(' - ')
}
