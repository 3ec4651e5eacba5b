import type { motorEndpoints } from '@/data/endpoints/motor'
import { handlers } from './define'

export const motorHandlers = handlers<typeof motorEndpoints>({})
