export { ServicesContainer } from '../sheet/ServicesContainer'
export { BookingAddLimitFormContainer as BookingAddLimitForm } from './BookingAddLimitFormContainer'
export { BookingDateContainer as BookingScheduleDate } from './BookingDateContainer'
export { BookingForm } from './BookingForm'
export { BookingMileage } from './BookingMileage'
export { BookingRecommendationLanding } from './BookingRecommendationLanding'
export {
  SelectedListContainer as SelectedOtherSvc,
  SelectedListContainer as SelectedRegularSvc,
} from './SelectedListContainer'
export { Services } from './Services'
export { ServiceTypeContainer as ServiceType } from './ServiceTypeContainer'
