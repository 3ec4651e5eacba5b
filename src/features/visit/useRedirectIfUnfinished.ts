import { useEffect, useEffectEvent } from 'react'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { BookingStatus } from '@/helpers/enums'
import type { VisitRecord } from './api/visit'

/**
 * For pages about a finished service: if it isn't finished, replaces the page with the booking's details. `booking`
 * must be fresh from the backend.
 */
export function useRedirectIfUnfinished(navigation: ScreenNavigation, booking?: VisitRecord) {
  const isUnfinished = Boolean(booking) && booking?.status !== BookingStatus.FINISHED
  const openDetail = useEffectEvent(() =>
    navigation.replace('BookingDetail', { id: booking?.booking_number, type: booking?.bookingType }),
  )
  useEffect(() => {
    if (isUnfinished) openDetail()
  }, [isUnfinished])
}
