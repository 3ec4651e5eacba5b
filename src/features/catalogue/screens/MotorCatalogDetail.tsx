import { MotorCatalogDetailContainer, type MotorDetailProps } from '../detail/MotorCatalogDetailContainer'

export const MotorCatalogDetail = MotorCatalogDetailContainer
export const RidingTestMotorCatalogDetail = (props: MotorDetailProps) => (
  <MotorCatalogDetailContainer {...props} isForRide />
)

/** While a credit application changes its motorcycle. */
export const MotorCatalogDetailJorf = (props: MotorDetailProps) => <MotorCatalogDetailContainer {...props} isJourney />
export const jorfRidingTestMotorCatalogDetail = (props: MotorDetailProps) => (
  <MotorCatalogDetailContainer {...props} isJourney isForRide />
)
