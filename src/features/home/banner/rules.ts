import type { BannerProduct } from '@/data/records/home'
import { formatDate, wibNow } from '@/helpers/dates'
import { calculateDiscountPercent, formatPrice } from '@/helpers/numbers'

const numberOf = (price: number | string | null | undefined) =>
  typeof price === 'string' && price !== '' ? Number.parseFloat(price) : price

const dayOf = (date?: string | Date) => formatDate(date, 'YYYY-MM-DD')

/** Over since the day before; it takes an end of the programme for anything in it to end. */
export const isExpired = ({ exp_date }: Pick<BannerProduct, 'exp_date'>, programmeEnd?: string) =>
  Boolean(programmeEnd && exp_date) && dayOf(exp_date) < dayOf(wibNow())

/** A promoted product's prices as its tile shows them. */
export const pricesOf = ({ price, promo_price }: BannerProduct) => ({
  price: formatPrice(numberOf(price)),
  promo: Boolean(numberOf(promo_price)),
  promoPrice: formatPrice(numberOf(promo_price)),
  discountLabel: calculateDiscountPercent(price, promo_price),
})
