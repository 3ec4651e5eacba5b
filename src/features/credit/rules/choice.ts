import type { LoanRecommendation, ProductRecommendation } from '@/data/records/credit'
import type { FlowBag } from '@/data/store/define'
import { type Amount, formatCurrency, sanitizeApiPrice } from '@/helpers/numbers'

/** Whole rupiah, for figures of the backend that may have decimals. */
export const rupiah = (amount: Amount) => `Rp ${formatCurrency(Math.trunc(sanitizeApiPrice(amount)))}`

/** At most one of the recommendations is taken. */
export interface Recommended {
  loan?: LoanRecommendation | null
  product?: ProductRecommendation | null
}

/** What the credit costs: on the terms of the recommendation that was taken, else as it was wished. */
export function termsOf({ loan, product }: Recommended, own: FlowBag) {
  if (product) return { dp: product.dp, months: product.installment_period, monthly: product.installment }
  if (loan)
    return {
      dp: loan.installment_down_payment_price,
      months: loan.installment_period,
      monthly: loan.installment_price,
    }
  return { dp: own.dp_amount as Amount, months: own.month as Amount, monthly: own.monthly_installment as Amount }
}

/** The motorcycle that is ordered in the end. */
export const motorOf = ({ product }: Recommended, own: FlowBag) =>
  product
    ? { name: product.product_name, price: product.product_otr_price, photo: product.motor_product?.photo, color: '-' }
    : {
        name: own.type as string | undefined,
        price: own.otr_price as Amount,
        photo: own.photo_url as string | undefined,
        color: own.color_name as string | undefined,
      }
