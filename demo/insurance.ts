import type { insuranceEndpoints } from '@/data/endpoints/insurance'
import { handlers } from './define'

export const insuranceHandlers = handlers<typeof insuranceEndpoints>({})
