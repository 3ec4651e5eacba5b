import { feature, screen } from '@/data/navigation/feature'
import type {
  EventParams,
  LandingParams,
  OrderParams,
  QrPaymentParams,
  QrTicketParams,
  RegistrationSuccessParams,
  TicketLandingParams,
  TicketOrderParams,
  VisitorFormParams,
} from './params'

export const eventsFeature = feature(() => import('./screens'), {
  EventTestRideConfirmation: screen(),
  EventTicket: screen(),
  EventChooseBike: screen({ internal: true }),
  EventRegistrationConfirmation: screen(),
  LandingEvent: screen<LandingParams>(),
  DetailEvent: screen<EventParams>(),
  CheckoutEvent: screen(),
  EventRegisterForm: screen<VisitorFormParams>({ internal: true }),
  SelectPaymentEvent: screen<OrderParams>(),
  EventRegistrationSuccess: screen<RegistrationSuccessParams>(),
  EventOrderFailed: screen(),
  QRPaymentEvent: screen<QrPaymentParams>(),
  LandingMyTicket: screen<TicketLandingParams>(),
  DetailRegisteredEvent: screen<TicketOrderParams>(),
  DetailQRTicketEvent: screen<QrTicketParams>({ internal: true }),
  ScanEvent: screen(),
  EventScanComplete: screen(),
  EventScanCompleteV2: screen(),
  RegistrationEvent: screen(),
})
