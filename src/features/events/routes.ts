import { feature, screen } from '@/data/navigation/feature'

export const eventsFeature = feature(() => import('./screens'), {
  EventTestRideConfirmation: screen(),
  EventTicket: screen(),
  EventChooseBike: screen({ internal: true }),
  EventRegistrationConfirmation: screen(),
  LandingEvent: screen(),
  DetailEvent: screen(),
  CheckoutEvent: screen(),
  EventRegisterForm: screen(),
  SelectPaymentEvent: screen(),
  EventRegistrationSuccess: screen(),
  EventOrderFailed: screen(),
  QRPaymentEvent: screen(),
  LandingMyTicket: screen(),
  DetailRegisteredEvent: screen(),
  DetailQRTicketEvent: screen(),
  ScanEvent: screen(),
  EventScanComplete: screen(),
  EventScanCompleteV2: screen(),
  RegistrationEvent: screen(),
})
