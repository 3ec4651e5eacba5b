import { rodanaQueryClient } from '@/data/queryClient'
import { PROFILE_QUERY_KEY } from './useProfile'

export const POINTS_KEY = ['points'] as const

/** Points were earned or spent: every page that shows them asks again. */
export const pointsChanged = () =>
  Promise.all([POINTS_KEY, PROFILE_QUERY_KEY].map((queryKey) => rodanaQueryClient.invalidateQueries({ queryKey })))
