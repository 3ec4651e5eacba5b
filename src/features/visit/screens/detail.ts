export { BookingCancelConfirmation } from './BookingCancelConfirmation'
export { BookingCancelContainer as BookingCancel } from './BookingCancelContainer'
export { BookingCheckinContainer as BookingCheckin } from './BookingCheckinContainer'
export { BookingDetailUpdateContainer as BookingDetail } from './BookingDetailUpdateContainer'
export { BookingFinishContainer as BookingFinish } from './BookingFinishContainer'
export { BookingFinishDetailContainer as BookingFinishDetail } from './BookingFinishDetailContainer'
export { BookingScanQrConfirmation } from './BookingScanQrConfirmation'
export { BookingScheduleConfirmation } from './BookingScheduleConfirmation'
export {
  CancelSuccessContainer as BookingCancelSuccess,
  CancelSuccessContainer as SuccessCancelService,
} from './CancelSuccessContainer'
export { WarrantyDetail } from './WarrantyDetail'
