import type { bookingEndpoints } from '@/data/endpoints/booking'
import { handlers } from './define'

export const bookingHandlers = handlers<typeof bookingEndpoints>({})
