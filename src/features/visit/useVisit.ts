import { usePull } from '@/data/hooks/usePull'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { useKpbListQuery } from '@/data/queries/vouchers'
import type { KpbCoupon } from '@/data/records/coupon'
import { isNewFlow } from '@/features/booking'
import { useFreshOnReturn, useVisitProcessQuery, useVisitQuery, type VisitRecord } from './api/visit'
import type { VisitParams } from './params'
import { visitTarget } from './rules/target'

/** The booking's coupon with what the motorcycle's own list says of it. */
function useCouponOf(record?: VisitRecord): Partial<KpbCoupon> | null | undefined {
  const { kpb } = record ?? {}
  const { data } = useKpbListQuery({ engine_number: kpb?.type ? record?.vehicle?.engine_number : null })
  const listed = kpb?.type ? data?.find(({ type }) => type === kpb.type) : undefined
  return listed ? { ...kpb, ...listed } : kpb
}

/** The booking that a page was opened for, fresh whenever somebody looks. */
export function useVisit(params: VisitParams) {
  const target = visitTarget(params)
  const config = useMdConfig()
  const query = useVisitQuery(target)
  const process = useVisitProcessQuery(target)
  const loaded = query.data
  const kpb = useCouponOf(loaded)
  useFreshOnReturn()

  return {
    target,
    /** Absent until it has been loaded. */
    record: loaded && { ...loaded, kpb },
    /** The same, once the backend has answered to this page. */
    latest: query.isFetchedAfterMount ? loaded : undefined,
    process,
    error: loaded ? null : query.error,
    refetch: query.refetch,
    pull: usePull(query.refetch, process.refetch),
    isNewFlow: isNewFlow(config, loaded),
  }
}

export type Visit = ReturnType<typeof useVisit>
