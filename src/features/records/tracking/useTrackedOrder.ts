import { useQuery } from '@tanstack/react-query'
import { useEffect, useEffectEvent, useState } from 'react'
import { defaultError } from '@/data/popups'
import { LIVE } from '@/data/queries/queryClient'
import type { TrackingOrderRecord } from '@/data/records/tracking'
import { getTrackedOrder } from '../api/tracking'
import type { TrackedOrderParams } from '../params'

/** The order that the page was opened with: under its own name, or, after a registration, among the parameters. */
function givenOrder(params: TrackedOrderParams): TrackingOrderRecord | undefined {
  const { data, banner, trackingType, showStnkCode, ...fields } = params ?? {}
  return data ?? (Object.keys(fields).length ? fields : undefined)
}

/** The order as it came with the page. One that is only named, or opened once more, is asked for. */
export function useTrackedOrder(params: TrackedOrderParams) {
  const [opened] = useState(params)
  const given = givenOrder(params)
  const id = params?.id ?? given?.id
  const isReopened = params !== opened
  const { data, error, isLoading, refetch } = useQuery({
    ...LIVE,
    queryKey: ['trackedOrder', String(id)],
    queryFn: () => getTrackedOrder(id ?? ''),
    enabled: id !== undefined && (params?.id !== undefined || isReopened),
    staleTime: 0,
    // The next opening may bring a newer record, which nothing old may cover.
    gcTime: 0,
  })

  const askAgain = useEffectEvent(() => {
    if (id !== undefined) void refetch({ cancelRefetch: false })
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: each opening asks once
  useEffect(() => {
    if (isReopened) askAgain()
  }, [params, isReopened])

  const hasMore = Object.keys(given ?? {}).some((field) => field !== 'id')
  // There is something to show all the same: a page of its own would hide it.
  useEffect(() => {
    if (error && hasMore) defaultError(error)
  }, [error, hasMore])

  // Once it has arrived, it is nowhere on its way.
  const order: TrackingOrderRecord = data ? { ...given, delivery_tracking: undefined, ...data } : { ...given }
  return { order, refetch, isLoading: isLoading && !hasMore, error: data || hasMore ? null : error }
}
