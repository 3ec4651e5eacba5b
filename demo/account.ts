import type { accountEndpoints } from '@/data/endpoints/account'
import { handlers } from './define'

export const accountHandlers = handlers<typeof accountEndpoints>({})
