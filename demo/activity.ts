import type { activityEndpoints } from '@/data/endpoints/activity'
import { handlers } from './define'

export const activityHandlers = handlers<typeof activityEndpoints>({})
