import type { homecomingEndpoints } from '@/data/endpoints/homecoming'
import { handlers } from './define'

export const homecomingHandlers = handlers<typeof homecomingEndpoints>({})
