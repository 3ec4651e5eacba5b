import { lazyPart } from '@/device/system/lazyPart'

export { showPopupTradeInAfterRide } from './detail/popups'
export { PlaceTrigger } from './list/PlaceTrigger'
export { openMotorDetail, pageOf } from './openMotorDetail'
export { openOfferedMotor } from './openOfferedMotor'
export { lookAtCredit, orderAsAgreed } from './order/agreed'
export { beginApplication, changeMotor, navigateToPrequalification } from './order/application'
export { RideFacts } from './order/facts'
export { useReferralCode } from './order/useReferralCode'
export { VoucherRow } from './order/VoucherRow'
export { orderWithBundleCheck } from './promo/orderWithBundleCheck'
export { dpChoices, tenorChoices } from './rules/credit'
export { hasPriceRange, orderPrice, priceText } from './rules/prices'
export { useCatalog } from './useCatalog'
export { useSimulation } from './useSimulation'

/** The list of motorcycles, for the steps of other journeys. It comes in when it is drawn. */
export const CatalogMotor = lazyPart(async () => ({ default: (await import('./list/CatalogMotor')).CatalogMotor }))

/** What still comes as a bonus with an ordered motorcycle, and the check that `orderWithBundleCheck` asks for. */
export const OrderBundle = lazyPart(async () => ({
  default: (await import('./promo/OrderBundle')).OrderBundle,
}))

/** The promo programme, for the home page. */
export const CatalogPromoSection = lazyPart(async () => ({
  default: (await import('./promo/CatalogPromoSection')).CatalogPromoSection,
}))

/** Province and city, whose prices count. */
export const AreaFields = lazyPart(async () => ({ default: (await import('./components/AreaFields')).AreaFields }))
