import type { gamesEndpoints } from '@/data/endpoints/games'
import { handlers } from './define'

export const gamesHandlers = handlers<typeof gamesEndpoints>({})
