import { rodanaQueryClient } from '@/data/queries/queryClient'
import { POINTS_KEY, PROFILE_QUERY_KEY } from './useProfile'

/** Points were earned or spent: every page that shows them asks again. */
export const pointsChanged = () =>
  Promise.all([POINTS_KEY, PROFILE_QUERY_KEY].map((queryKey) => rodanaQueryClient.invalidateQueries({ queryKey })))
