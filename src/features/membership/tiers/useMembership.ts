import { useProfile } from '@/data/queries/useProfile'
import { useTierListQuery, useTierPointQuery } from '../api/tiers'
import { withNeighbours } from '../rules/tiers'
import { wholeTiers } from '../rules/yearly'

/** The tiers, and which of them is the person's own. */
export function useMembership() {
  const { data: profile, profileQuery } = useProfile({ withPoint: false })
  const tierListQuery = useTierListQuery()
  const carouselData = withNeighbours(tierListQuery.data?.data ?? [])
  const ownName = profile?.user_loyalty?.tier_name
  // The list can't be asked for before the profile is there.
  const failed = [profileQuery, tierListQuery].find(({ data, isError }) => isError && !data)

  return {
    tierListQuery,
    carouselData,
    currentUserTier: carouselData.find(({ display_name }) => display_name === ownName) ?? carouselData[0],
    point: profile?.user_loyalty?.kirava_point,
    profile,
    isLoading: !failed && !tierListQuery.data,
    error: failed?.error,
    retry: () => failed?.refetch(),
  }
}

/** The same for the older programme. */
export function useMembershipOld() {
  const { data: profile, profileQuery } = useProfile({ withPoint: false })
  const tierPointQuery = useTierPointQuery()
  const tierLists = wholeTiers(tierPointQuery.data?.data ?? [])
  const position = Number(profile?.rank?.position) || 0
  const failed = [profileQuery, tierPointQuery].find(({ data, isError }) => isError && !data)
  return {
    tierLists,
    // Nobody is a beginner only because it isn't known where they stand.
    currentTier: position ? tierLists[position - 1] : undefined,
    nextTier: position ? tierLists[position] : undefined,
    pointOld: profile?.point,
    profile,
    isLoading: !failed && !(profile && tierPointQuery.data),
    error: failed?.error,
    /** What failed together comes back together. */
    retry: () => {
      tierPointQuery.refetch()
      if (!profile) profileQuery.refetch()
    },
  }
}
