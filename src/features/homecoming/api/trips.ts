import { useQuery } from '@tanstack/react-query'
import type { Content } from '@/data/fetch'
import { FETCH } from '@/data/fetch'
import { useAuthRedux } from '@/data/queries/useAuthRedux'
import { mbbvQueryKeys } from './keys'
import { mbbvService } from './mbbvService'

export type MbbvScheduleLists = Awaited<ReturnType<typeof mbbvService.getSchedule>>

export function useMBBVScheduleQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: mbbvQueryKeys.schedules(),
    queryFn: mbbvService.getSchedule,
    enabled: isLogin,
  })
}

/** The trips as their screens use them. */
export function useMbbvSchedule() {
  const { isLoading, refetch, isFetching, isRefetching, data, error } = useMBBVScheduleQuery()
  return { isLoading, refetch, isFetching, isRefetching, data, error }
}

/** Reserves a place on each trip. Whoever had begun another order starts anew. */
export async function createOrder(body: Content<'createOrderMBBV'>) {
  const reply = await FETCH.createOrderMBBV(
    { requestName: 'createOrderMBBV', showLoading: true, loadingType: 'block' },
    body,
  )
  if (!reply.status || !reply.data?.order_id) throw reply
  return reply.data.order_id
}
