import type { locationEndpoints } from '@/data/endpoints/location'
import { handlers } from './define'

export const locationHandlers = handlers<typeof locationEndpoints>({})
