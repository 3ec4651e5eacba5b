export { HomecomingConfirmationContainer as HomecomingDirectConfirmation } from './DirectConfirmation'
export { HomecomingRegisterContainer as HomecomingDirectForm } from './DirectForm'
export { HomecomingInfoContainer as HomecomingInfo } from './HomecomingInfoContainer'
export { HomecomingLandingContainer as HomecomingLanding } from './HomecomingLandingContainer'
export { HomecomingMenuContainer as HomecomingMenu } from './HomecomingMenuContainer'
export { HomecomingOnboardingContainer as HomecomingOnboarding } from './HomecomingOnboardingContainer'
export { HomecomingPrayerContainer as HomecomingPrayer } from './HomecomingPrayerContainer'
export { HomecomingTicket as HomecomingRegistrationReceipt } from './HomecomingTicket'
export { PaymentSuccess as HomecomingPaymentSuccess } from './PaymentSuccess'
export { QrisContainer as HomecomingQrisContainer } from './QrisContainer'
export { RegisterDetail as HomecomingConfirmation, RegisterDetail as HomecomingRegister } from './RegisterDetail'
export { RegisterForm as HomecomingRegisterForm } from './RegisterForm'
export {
  RegisterSeat as HomecomingRegisterSeat_Departure,
  RegisterSeat as HomecomingRegisterSeat_Return,
} from './RegisterSeat'
export { HomecomingRegisterStatusContainer as HomecomingRegisterStatus } from './RegisterStatus'
export { RegistrationReceipt as HomecomingReceipt } from './RegistrationReceipt'
export { HomecomingVelmoRelaxFindContainer as HomecomingVelmoRelaxFind } from './RestPointFinder'
export {
  HomecomingVelmoRelaxDetailContainer as HomecomingVelmoRelaxDetail,
  HomecomingVelmoRelaxLandingContainer as HomecomingVelmoRelaxLanding,
} from './RestPoints'
export { ScheduleContainer as HomecomingSchedule } from './ScheduleContainer'
export { SelectPayment as HomecomingSelectPayment } from './SelectPayment'
export { TermContainer as HomecomingTerm } from './TermContainer'
export { HomecomingTnCContainer as HomecomingTnC, HomecomingTnCContainerV2 as HomecomingTnCAccept } from './TermsPages'
