import type { recordsEndpoints } from '@/data/endpoints/records'
import { handlers } from './define'

export const recordsHandlers = handlers<typeof recordsEndpoints>({})
