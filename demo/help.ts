import type { helpEndpoints } from '@/data/endpoints/help'
import { handlers } from './define'

export const helpHandlers = handlers<typeof helpEndpoints>({})
