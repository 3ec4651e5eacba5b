import { lazy } from 'react'

export { showPopupTradeInAfterRide } from './components/detail/popups'
export { openMotorDetail } from './openMotorDetail'
export { getMotorPrice, hasPriceRange } from './prices'

/** The list of motorcycles, for the steps of other journeys. It comes in when it is drawn. */
export const CatalogMotor = lazy(async () => ({ default: (await import('./list/CatalogMotor')).CatalogMotor }))
