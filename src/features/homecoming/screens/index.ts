export { HomecomingConfirmationContainer as HomecomingDirectConfirmation } from './HomecomingDirectConfirmation'
export { HomecomingRegisterContainer as HomecomingDirectForm } from './HomecomingDirectForm'
export { HomecomingInfoContainer as HomecomingInfo } from './HomecomingInfo'
export { HomecomingLandingContainer as HomecomingLanding } from './HomecomingLanding'
export { HomecomingMenuContainer as HomecomingMenu } from './HomecomingMenu'
export { HomecomingOnboardingContainer as HomecomingOnboarding } from './HomecomingOnboarding'
export { PaymentSuccess as HomecomingPaymentSuccess } from './HomecomingPaymentSuccess'
export { HomecomingPrayerContainer as HomecomingPrayer } from './HomecomingPrayer'
export { QrisContainer as HomecomingQrisContainer } from './HomecomingQrisContainer'
export { RegistrationReceipt as HomecomingReceipt } from './HomecomingReceipt'
export { RegisterDetail as HomecomingConfirmation, RegisterDetail as HomecomingRegister } from './HomecomingRegister'
export { RegisterForm as HomecomingRegisterForm } from './HomecomingRegisterForm'
export {
  RegisterSeat as HomecomingRegisterSeat_Departure,
  RegisterSeat as HomecomingRegisterSeat_Return,
} from './HomecomingRegisterSeat'
export { HomecomingRegisterStatusContainer as HomecomingRegisterStatus } from './HomecomingRegisterStatus'
export { HomecomingTicket as HomecomingRegistrationReceipt } from './HomecomingRegistrationReceipt'
export { ScheduleContainer as HomecomingSchedule } from './HomecomingSchedule'
export { SelectPayment as HomecomingSelectPayment } from './HomecomingSelectPayment'
export { TermContainer as HomecomingTerm } from './HomecomingTerm'
export {
  HomecomingTnCContainer as HomecomingTnC,
  HomecomingTnCContainerV2 as HomecomingTnCAccept,
} from './HomecomingTnC'
export { HomecomingVelmoRelaxDetailContainer as HomecomingVelmoRelaxDetail } from './HomecomingVelmoRelaxDetail'
export { HomecomingVelmoRelaxFindContainer as HomecomingVelmoRelaxFind } from './HomecomingVelmoRelaxFind'
export { HomecomingVelmoRelaxLandingContainer as HomecomingVelmoRelaxLanding } from './HomecomingVelmoRelaxLanding'
