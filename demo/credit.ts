import type { creditEndpoints } from '@/data/endpoints/credit'
import { handlers } from './define'

export const creditHandlers = handlers<typeof creditEndpoints>({})
