export { BookingConfirmationContainer as BookingConfirmation } from './BookingConfirmation'
export { BookingDpConfirmationContainer as BookingDpConfirmation } from './BookingDpConfirmation'
export { BookingSuccessContainer as BookingSuccess } from './BookingSuccess'
export { HomeServiceMap } from './HomeServiceMap'
