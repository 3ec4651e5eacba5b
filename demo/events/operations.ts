import { checkInHandlers } from './checkIn'
import { eventListHandlers } from './lists'
import { eventPartnerHandlers } from './partner'
import { ticketPurchaseHandlers } from './purchase'
import { eventRegistrationHandlers } from './registration'

export const eventsHandlers = {
  ...eventListHandlers,
  ...ticketPurchaseHandlers,
  ...checkInHandlers,
  ...eventRegistrationHandlers,
  ...eventPartnerHandlers,
}
