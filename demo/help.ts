import type { helpEndpoints } from '@/data/endpoints/help'
import { handlers } from './define'
import { faqHandlers } from './faq'
import './helpPages'

export const helpHandlers = {
  ...faqHandlers,
  ...handlers<typeof helpEndpoints>({}),
}
