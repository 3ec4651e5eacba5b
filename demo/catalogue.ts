import type { catalogueEndpoints } from '@/data/endpoints/catalogue'
import { handlers } from './define'

export const catalogueHandlers = handlers<typeof catalogueEndpoints>({})
