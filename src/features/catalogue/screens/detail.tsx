import { MotorDetailPage, type MotorDetailPageProps } from '../components/detail/MotorDetailPage'

export const MotorCatalogDetail = (props: MotorDetailPageProps) => <MotorDetailPage {...props} />
export const RidingTestMotorCatalogDetail = (props: MotorDetailPageProps) => <MotorDetailPage {...props} isForRide />
export const MotorCatalogDetailJorf = (props: MotorDetailPageProps) => <MotorDetailPage {...props} isJourney />
export const jorfRidingTestMotorCatalogDetail = (props: MotorDetailPageProps) => (
  <MotorDetailPage {...props} isJourney isForRide />
)
