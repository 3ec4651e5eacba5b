export { useBooking } from './useBooking'
