import { eventListHandlers } from './eventsLists'
import { ticketPurchaseHandlers } from './eventsPurchase'

export const eventsHandlers = { ...eventListHandlers, ...ticketPurchaseHandlers }
