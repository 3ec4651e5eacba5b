export {
  MotorCatalogFilterContainer as CatalogV2FilterMotor,
  MotorCatalogFilterContainer as MotorCatalogFilter,
} from '../filter/MotorCatalogFilterContainer'
export { CatalogLanding as CatalogJorf, CatalogLanding as CatalogV2Landing } from '../landing/CatalogLanding'
export { CatalogMotor as CatalogV2CompareMotor } from '../list/CatalogMotor'
export { CreditSimulationLandingContainer as CreditSimulationLanding } from '../simulation/CreditSimulationLandingContainer'
