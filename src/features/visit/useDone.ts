import { useEffect, useEffectEvent } from 'react'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { BookingStatus } from '@/helpers/enums'
import type { VisitRecord } from './api/visit'

/**
 * For pages about a service that is done. One that isn't tells how it stands on a page of its own, which takes their
 * place. `booking` is the backend's latest answer.
 */
export function useDone(navigation: ScreenNavigation, booking?: VisitRecord) {
  const isToCome = Boolean(booking) && booking?.status !== BookingStatus.FINISHED
  const lookAtIt = useEffectEvent(() =>
    navigation.replace('BookingDetail', { id: booking?.booking_number, type: booking?.bookingType }),
  )
  useEffect(() => {
    if (isToCome) lookAtIt()
  }, [isToCome])
}
