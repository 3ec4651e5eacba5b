import type { visitEndpoints } from '@/data/endpoints/visit'
import { handlers } from './define'

export const ratingHandlers = handlers<typeof visitEndpoints>({})
