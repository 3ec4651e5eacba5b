import { useQuery } from '@tanstack/react-query'
import { useAuthRedux } from '@/data/queries/useAuthRedux'
import { useProfile } from '@/data/queries/useProfile'
import { membershipService } from '@/data/services/membershipService'

export const TIER_LIST_KEY = ['kiravaTierList'] as const

/** The loyalty programme wants to know for whom it lists its tiers. */
export function useTierListQuery() {
  const { data: profile } = useProfile({ withPoint: false })
  const member = { user_id: profile?.id, phone_number: profile?.phone_number }
  return useQuery({
    queryKey: [...TIER_LIST_KEY, member],
    queryFn: () => membershipService.getTierList(member),
    enabled: Boolean(profile),
  })
}

/** The tiers of the older programme, which counts the points of one calendar year. */
export function useTierPointQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({ queryKey: ['tierpoint'], queryFn: membershipService.getTierPoint, enabled: isLogin })
}
