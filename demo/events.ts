import { checkInHandlers } from './eventsCheckIn'
import { eventListHandlers } from './eventsLists'
import { eventPartnerHandlers } from './eventsPartner'
import { ticketPurchaseHandlers } from './eventsPurchase'
import { eventRegistrationHandlers } from './eventsRegistration'

export const eventsHandlers = {
  ...eventListHandlers,
  ...ticketPurchaseHandlers,
  ...checkInHandlers,
  ...eventRegistrationHandlers,
  ...eventPartnerHandlers,
}
