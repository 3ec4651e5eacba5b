import type { profileEndpoints } from '@/data/endpoints/profile'
import { handlers } from './define'

export const profileHandlers = handlers<typeof profileEndpoints>({})
