import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { usePull } from '@/data/hooks/usePull'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { useKpbListQuery } from '@/data/queries/vouchers'
import type { BookingLoad, KpbCoupon } from '@/data/records/booking'
import { store } from '@/data/store'
import { bookingAction } from '@/data/store/actions'
import { setUserSelectedVouchers } from '@/features/voucher'
import { useFreshOnReturn, useVisitProcessQuery, useVisitQuery, type VisitRecord } from './api/visit'
import { isNewFlow } from './rules/booking'
import { type VisitKind, type VisitParams, visitTarget } from './rules/target'

const LOADED_AS: Record<VisitKind, BookingLoad> = {
  booking: 'DETAIL',
  'walk-in': 'WALKIN',
  emergency: 'DETAIL_EMERGENCY',
}

/** The booking's coupon with what the motorcycle's own list says of it. */
function useCouponOf(record?: VisitRecord): Partial<KpbCoupon> | null | undefined {
  const { kpb } = record ?? {}
  const { data } = useKpbListQuery({ engine_number: kpb?.type ? record?.vehicle?.engine_number : null })
  const listed = kpb?.type ? data?.find(({ type }) => type === kpb.type) : undefined
  return listed ? { ...kpb, ...listed } : kpb
}

/**
 * The booking that a page shows, fresh whenever somebody looks. The pages that lead on from it (payment, another time,
 * vouchers, the claim of a coupon) work on the `booking` slice, which holds the same as long as the page is in front.
 */
export function useVisit(params: VisitParams, as?: BookingLoad) {
  const [known] = useState(() => store.getState().booking)
  const target = visitTarget(params, known)
  const config = useMdConfig()
  const query = useVisitQuery(target)
  const process = useVisitProcessQuery(target)
  const loaded = query.data
  const kpb = useCouponOf(loaded)
  const isFocused = useIsFocused()
  useFreshOnReturn()

  const keep = useEffectEvent(async () => {
    if (!loaded) return
    const { booking } = store.getState()
    const isOther = !booking.INIT || booking.booking_number !== loaded.booking_number
    if (isOther) await bookingAction.reset()
    const { torve, date_book, time_slot } = loaded.booking_detail ?? {}
    await bookingAction.set({
      bookingType: 'Darurat',
      ...loaded,
      kpb,
      TYPE: as ?? LOADED_AS[target.kind],
      INIT: true,
      isBookingRegular: target.kind === 'booking',
      ...(as === 'FINISH' && {
        torveSelected: { name: torve },
        schedule: { date: date_book, time: { time: time_slot } },
      }),
    })
    // In the older flow the choice waits on the phone for the check-in.
    if (isOther || isNewFlow(config, loaded)) await setUserSelectedVouchers(loaded.voucher ?? [])
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: whatever is new goes into the slice
  useEffect(() => {
    if (isFocused) void keep()
  }, [isFocused, loaded, kpb])

  return {
    target,
    /** Absent until it has been loaded. */
    record: loaded && { ...loaded, kpb },
    process,
    error: loaded ? null : query.error,
    refetch: query.refetch,
    pull: usePull(query.refetch, process.refetch),
    isNewFlow: isNewFlow(config, loaded),
  }
}

export type Visit = ReturnType<typeof useVisit>
