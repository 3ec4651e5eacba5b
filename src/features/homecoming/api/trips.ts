import { queryOptions } from '@tanstack/react-query'
import { type Content, FETCH } from '@/data/fetch'
import { lookNow } from '@/data/queries/queryClient'
import { useOwnQuery } from '@/data/queries/useOwnQuery'
import type { MbbvRegistrationDraft } from '../draft'
import { mbbvQueryKeys } from './keys'
import { type MbbvScheduleTrip, mbbvService } from './mbbvService'

export type MbbvScheduleLists = Awaited<ReturnType<typeof mbbvService.getSchedule>>

const SCHEDULE = queryOptions({ queryKey: mbbvQueryKeys.schedules(), queryFn: mbbvService.getSchedule })

export const useMBBVScheduleQuery = () => useOwnQuery(SCHEDULE)

/** The chosen trips as they are at this moment. One that is no longer offered stays as it was: the backend judges it. */
export async function lookAtTrips(chosen: Pick<MbbvRegistrationDraft, 'departureTrip' | 'returnTrip'>) {
  const { firstListSchedule, secondListSchedule } = await lookNow(SCHEDULE)
  const now = (trip?: MbbvScheduleTrip) =>
    [...firstListSchedule, ...secondListSchedule].find(({ id }) => id === trip?.id) ?? trip
  return { departureTrip: now(chosen.departureTrip), returnTrip: now(chosen.returnTrip) }
}

/** Reserves a place on each trip. Whoever had begun another order starts anew. */
export async function createOrder(body: Content<'createOrderMBBV'>) {
  const reply = await FETCH.createOrderMBBV({ showLoading: true, loadingType: 'block' }, body)
  if (!reply.status || !reply.data?.order_id) throw reply
  return reply.data.order_id
}
