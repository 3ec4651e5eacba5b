import { lazyPart } from '@/device/lazyPart'

export { resolveImageUrl } from './bundles'
export { showPopupTradeInAfterRide } from './components/detail/popups'
export { PlaceTrigger } from './list/PlaceTrigger'
export { openMotorDetail } from './openMotorDetail'
export { openOfferedMotor } from './openOfferedMotor'
export { beginApplication, changeMotor, navigateToPrequalification } from './order/application'
export { RideFacts } from './order/facts'
export { useReferralCode } from './order/useReferralCode'
export { VoucherRow } from './order/VoucherRow'
export { orderWithBundleCheck } from './orderWithBundleCheck'
export { getMotorPrice, hasPriceRange, orderPrice } from './prices'
export { dpChoices, tenorChoices } from './simulation/choices'
export { useSimulation } from './simulation/useSimulation'
export { useCatalog } from './useCatalog'

/** The list of motorcycles, for the steps of other journeys. It comes in when it is drawn. */
export const CatalogMotor = lazyPart(async () => ({ default: (await import('./list/CatalogMotor')).CatalogMotor }))

/** What still comes as a bonus with an ordered motorcycle, and the check that `orderWithBundleCheck` asks for. */
export const OrderBundle = lazyPart(async () => ({
  default: (await import('./components/promo/OrderBundle')).OrderBundle,
}))

/** The promo programme, for the home page. */
export const CatalogPromoSection = lazyPart(async () => ({
  default: (await import('./components/promo/CatalogPromoSection')).CatalogPromoSection,
}))

/** Province and city, whose prices count. */
export const AreaFields = lazyPart(async () => ({ default: (await import('./filter/AreaFields')).AreaFields }))
