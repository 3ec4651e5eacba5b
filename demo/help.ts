import { chatTicketHandlers } from './chatTickets'
import { faqHandlers } from './faq'
import { complaintHandlers } from './helpComplaints'
import { motorHelpHandlers } from './helpMotor'
import './helpPages'

export const helpHandlers = {
  ...faqHandlers,
  ...motorHelpHandlers,
  ...complaintHandlers,
  ...chatTicketHandlers,
}
