import type { ScreenProps } from '@/data/navigation/feature'
import { MotorCatalogOrderConfirmation } from '../order/MotorCatalogOrderConfirmation'

export { MotorCatalogConfirmationContainer as MotorCatalogConfirmation } from '../order/MotorCatalogConfirmationContainer'
export { MotorCatalogOrderConfirmationContainer as MotorCatalogOrderConfirmation } from '../order/MotorCatalogOrderConfirmationContainer'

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
