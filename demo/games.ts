import type { gamesEndpoints } from '@/data/endpoints/games'
import { checkInHandlers } from './checkIn'
import { handlers } from './define'

export const gamesHandlers = handlers<typeof gamesEndpoints>({ ...checkInHandlers })
