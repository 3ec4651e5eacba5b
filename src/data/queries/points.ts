import { askAnew } from '@/data/queries/queryClient'
import { POINTS_KEY, PROFILE_QUERY_KEY } from './useProfile'

/** Points were earned or spent: every page that shows them asks again. */
export const pointsChanged = () => askAnew(POINTS_KEY, PROFILE_QUERY_KEY)
