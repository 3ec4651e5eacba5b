import type { ScreenProps } from '@/data/navigation/feature'
import { MotorCatalogOrderConfirmation } from '../order/OrderForm'

export { MotorCatalogConfirmationContainer as MotorCatalogConfirmation } from './MotorCatalogConfirmation'
export { MotorCatalogOrderConfirmationContainer as MotorCatalogOrderConfirmation } from './MotorCatalogOrderConfirmation'

// What is ordered, and whether an old motorcycle is given in payment, stands in the catalogue's record.
export const MotorCatalogOrderForm = MotorCatalogOrderConfirmation
export const MotorCatalogOrderFormTradeIn = MotorCatalogOrderConfirmation

/** While a credit application changes its motorcycle. */
export const MotorCatalogOrderConfirmationJorf = (props: ScreenProps) => (
  <MotorCatalogOrderConfirmation {...props} isJourney />
)
export {
  MotorCatalogOrderConfirmationJorf as JorfMotorCatalogOrderFormTradeIn,
  MotorCatalogOrderConfirmationJorf as MotorCatalogOrderFormJorf,
}
