import type { homeEndpoints } from '@/data/endpoints/home'
import { handlers } from './define'

export const homeHandlers = handlers<typeof homeEndpoints>({})
