import { faqHandlers } from './faq'
import { motorHelpHandlers } from './helpMotor'
import './helpPages'

export const helpHandlers = {
  ...faqHandlers,
  ...motorHelpHandlers,
}
