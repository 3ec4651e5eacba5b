import { chatTicketHandlers } from './chatTickets'
import { complaintHandlers } from './complaints'
import { faqHandlers } from './faq'
import { motorHelpHandlers } from './motor'
import './pages'

export const helpHandlers = {
  ...faqHandlers,
  ...motorHelpHandlers,
  ...complaintHandlers,
  ...chatTicketHandlers,
}
