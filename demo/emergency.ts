import type { emergencyEndpoints } from '@/data/endpoints/emergency'
import { handlers } from './define'

export const emergencyHandlers = handlers<typeof emergencyEndpoints>({})
