import type { packagesEndpoints } from '@/data/endpoints/packages'
import { handlers } from './define'

export const packagesHandlers = handlers<typeof packagesEndpoints>({})
