import type { bookingEndpoints } from '@/data/endpoints/booking'
import { handlers } from './define'
import { mapHandlers } from './maps'

export const bookingHandlers = {
  ...mapHandlers,
  ...handlers<typeof bookingEndpoints>({}),
}
