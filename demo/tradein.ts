import type { tradeinEndpoints } from '@/data/endpoints/tradein'
import { handlers } from './define'

export const tradeinHandlers = handlers<typeof tradeinEndpoints>({})
