export { BookingForm } from './BookingForm'
export {
  SelectedListContainer as SelectedRegularSvc,
  SelectedListContainer as SelectedOtherSvc,
} from './SelectedListContainer'
