import type { catalogueEndpoints } from '@/data/endpoints/catalogue'
import { allowAnonymous, handlers, refuse, retryAware } from '../server/define'
import { isSalesCode } from '../tradein/buyers'
import { orderMotor } from '../tradein/orders'
import { bundleHandlers } from './bundles'
import { detailHandlers } from './detail'
import {
  areaOf,
  downPayments,
  monthlyInstallment,
  motorDetails,
  motorSummary,
  priceIn,
  TENORS,
  VARIANTS,
  variantById,
  variantByPricingId,
} from './motorcycles'
import { promoHandlers } from './promo'
import { recommendationHandlers } from './recommendations'
import { findWishlistItem, wishlistHandlers } from './wishlist'

const motorHandlers = handlers<typeof catalogueEndpoints>()({
  postFetchMotorCatalogList: allowAnonymous(({ body }) => {
    const area = areaOf(body.reference_id)
    if (!area) throw refuse('Pilih kota terlebih dahulu')
    return { products: VARIANTS.map((variant) => motorSummary(area, variant)) }
  }),

  getMotorCatalogDetail: allowAnonymous(({ user, query }) => {
    const variant = variantById(query.variant_id)
    return {
      ...motorDetails(areaOf(query.reference_id), variant),
      is_in_wishlist: findWishlistItem(user, 'H1', variant.id),
    }
  }),

  creditSimulationPricing: ({ body }) => {
    const variant = variantByPricingId(body.product_variant_id)
    const price = priceIn(areaOf(body.city_id), variant)
    const [dp, month] = [Number(body.dp), Number(body.month)]
    if (!downPayments(price).includes(dp) || !TENORS.includes(month))
      throw refuse('Simulasi untuk pilihan ini tidak tersedia')
    return [{ monthly_installment: monthlyInstallment(price, dp, month), dp_amount: dp, month, otr_price: price }]
  },

  checkReferralCode: ({ body }) => ({ referral_code_valid: isSalesCode(body.jorf_referral_code) }),
  orderMotor: retryAware(({ user, body }, firstAttempt) => orderMotor(user, body, firstAttempt)),
})

export const catalogueHandlers = {
  ...motorHandlers,
  ...bundleHandlers,
  ...detailHandlers,
  ...promoHandlers,
  ...recommendationHandlers,
  ...wishlistHandlers,
}
