export { HomecomingDirectConfirmation } from './HomecomingDirectConfirmation'
export { HomecomingDirectForm } from './HomecomingDirectForm'
export { HomecomingInfo } from './HomecomingInfo'
export { HomecomingLanding } from './HomecomingLanding'
export { HomecomingMenu } from './HomecomingMenu'
export { HomecomingOnboarding } from './HomecomingOnboarding'
export { HomecomingPaymentSuccess } from './HomecomingPaymentSuccess'
export { HomecomingPrayer } from './HomecomingPrayer'
export { HomecomingQrisContainer } from './HomecomingQrisContainer'
export { HomecomingReceipt } from './HomecomingReceipt'
export { HomecomingRegister as HomecomingConfirmation, HomecomingRegister } from './HomecomingRegister'
export { HomecomingRegisterForm } from './HomecomingRegisterForm'
export {
  HomecomingRegisterSeat_Departure,
  HomecomingRegisterSeat_Departure as HomecomingRegisterSeat_Return,
} from './HomecomingRegisterSeat_Departure'
export { HomecomingRegisterStatus } from './HomecomingRegisterStatus'
export { HomecomingRegistrationReceipt } from './HomecomingRegistrationReceipt'
export { HomecomingSchedule } from './HomecomingSchedule'
export { HomecomingSelectPayment } from './HomecomingSelectPayment'
export { HomecomingTerm } from './HomecomingTerm'
export {
  HomecomingTnC,
  HomecomingTnCAccept,
} from './HomecomingTnC'
export { HomecomingVelmoRelaxDetail } from './HomecomingVelmoRelaxDetail'
export { HomecomingVelmoRelaxFind } from './HomecomingVelmoRelaxFind'
export { HomecomingVelmoRelaxLanding } from './HomecomingVelmoRelaxLanding'
