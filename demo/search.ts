import type { searchEndpoints } from '@/data/endpoints/search'
import { handlers } from './define'

export const searchHandlers = handlers<typeof searchEndpoints>({})
