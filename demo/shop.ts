import type { shopEndpoints } from '@/data/endpoints/shop'
import { handlers } from './define'

export const shopHandlers = handlers<typeof shopEndpoints>({})
