import type { catalogueEndpoints } from '@/data/endpoints/catalogue'
import { handlers, open, refuse } from '../server/define'
import { bundleHandlers } from './bundles'
import { detailHandlers } from './detail'
import {
  areaOf,
  detailedMotor,
  downPayments,
  listedMotor,
  monthlyInstallment,
  priceIn,
  TENORS,
  VARIANTS,
  variantById,
  variantOfPricing,
} from './motorcycles'
import { promoHandlers } from './promo'
import { recommendationHandlers } from './recommendations'
import { wishFor, wishlistHandlers } from './wishlist'

const motorHandlers = handlers<typeof catalogueEndpoints>()({
  postFetchMotorCatalogList: open(({ body }) => {
    const area = areaOf(body.reference_id)
    if (!area) throw refuse('Pilih kota terlebih dahulu')
    return { products: VARIANTS.map((variant) => listedMotor(area, variant)) }
  }),

  getMotorCatalogDetail: open(({ user, query }) => {
    const variant = variantById(query.variant_id)
    return { ...detailedMotor(areaOf(query.reference_id), variant), is_in_wishlist: wishFor(user, 'H1', variant.id) }
  }),

  creditSimulationPricing: ({ body }) => {
    const variant = variantOfPricing(body.product_variant_id)
    const price = priceIn(areaOf(body.city_id), variant)
    const [dp, month] = [Number(body.dp), Number(body.month)]
    if (!downPayments(price).includes(dp) || !TENORS.includes(month))
      throw refuse('Simulasi untuk pilihan ini tidak tersedia')
    return [{ monthly_installment: monthlyInstallment(price, dp, month), dp_amount: dp, month, otr_price: price }]
  },
})

export const catalogueHandlers = {
  ...motorHandlers,
  ...bundleHandlers,
  ...detailHandlers,
  ...promoHandlers,
  ...recommendationHandlers,
  ...wishlistHandlers,
}
