import type { inboxEndpoints } from '@/data/endpoints/inbox'
import { handlers } from './define'

export const inboxHandlers = handlers<typeof inboxEndpoints>({})
