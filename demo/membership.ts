import type { membershipEndpoints } from '@/data/endpoints/membership'
import { handlers } from './define'

export const membershipHandlers = handlers<typeof membershipEndpoints>({})
