import type { appEndpoints } from '@/data/endpoints/app'
import { handlers } from './define'

export const appHandlers = handlers<typeof appEndpoints>({})
