import { useFocusEffect } from '@react-navigation/native'
import { useInfiniteQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import { LIVE, refetchStale } from '@/data/queries/queryClient'
import { useAuthRedux } from '@/data/queries/useAuthRedux'
import { useOwnQuery } from '@/data/queries/useOwnQuery'
import { POINTS_KEY, PROFILE_QUERY_KEY, useProfile } from '@/data/queries/useProfile'
import type { PointHistoryItem } from '@/data/records/membership'
import type { Reply } from '@/data/records/reply'

const freshen = () => refetchStale(POINTS_KEY, PROFILE_QUERY_KEY)

/** Whoever comes back from spending points sees what is left. */
export const useFreshPoints = () => useFocusEffect(freshen)

type Page = Reply<PointHistoryItem[]> & { isLast?: boolean }

interface Source {
  name: string
  getPage: (page: number) => Promise<Page>
  enabled: boolean
}

/** Only a page without rows tells that there are no more. */
const useMovementsQuery = ({ name, getPage, enabled }: Source) =>
  useInfiniteQuery({
    ...LIVE,
    queryKey: [...POINTS_KEY, name],
    queryFn: ({ pageParam }) => getPage(pageParam),
    initialPageParam: 1,
    getNextPageParam: (last: Page, pages) => ((last.isLast ?? !last.data?.length) ? undefined : pages.length + 1),
    enabled,
  })

/** The movements as the newer programme tells them. */
export function useUserPointQuery({ enabled = true } = {}) {
  const { data: profile } = useProfile({ withPoint: false })
  const member = { user_id: profile?.id, phone_number: profile?.phone_number }
  return useMovementsQuery({
    name: 'user',
    getPage: (page) => FETCH.getUserPointHistory({}, { ...member, page }),
    enabled: enabled && Boolean(profile),
  })
}

/** A movement of no points is none. What can't be read as a number stays in the list. */
const isMovement = ({ point }: { point?: unknown }) =>
  !((typeof point === 'string' ? Number.parseInt(point, 10) : Number(point)) <= 0)

export async function getHistoryPoint(page = 1): Promise<Page> {
  const reply = await FETCH.pointList({}, { page })
  if (!Array.isArray(reply.data)) return reply
  // A page that only held movements of no points is not the end of the list.
  return { ...reply, data: reply.data.filter(isMovement), isLast: reply.data.length === 0 }
}

/** The movements as the older programme tells them. */
export function useHistoryPointQuery({ enabled = true } = {}) {
  const { isLogin } = useAuthRedux()
  return useMovementsQuery({
    name: 'history',
    getPage: getHistoryPoint,
    enabled: enabled && isLogin,
  })
}

/** The points that run out, the soonest first. */
export const usePointExpiredQuery = () =>
  useOwnQuery({
    ...LIVE,
    queryKey: [...POINTS_KEY, 'expiring'],
    queryFn: () => FETCH.getPointExpired({}, { page: 1 }),
  })

/** What each activity earns. */
export const useActivityPointQuery = () =>
  useOwnQuery({ queryKey: ['activityPoint'], queryFn: () => FETCH.getActivityPoint() })
