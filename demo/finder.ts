import type { finderEndpoints } from '@/data/endpoints/finder'
import { handlers } from './define'

export const finderHandlers = handlers<typeof finderEndpoints>({})
