import type { eventsEndpoints } from '@/data/endpoints/events'
import { handlers } from './define'

export const eventsHandlers = handlers<typeof eventsEndpoints>({})
