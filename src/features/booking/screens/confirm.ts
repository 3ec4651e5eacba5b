export { BookingConfirmation } from './BookingConfirmation'
export { BookingDpConfirmation } from './BookingDpConfirmation'
export { BookingSuccess } from './BookingSuccess'
export { HomeServiceMap } from './HomeServiceMap'
