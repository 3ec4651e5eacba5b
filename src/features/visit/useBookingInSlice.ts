import { useEffect, useState } from 'react'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { store } from '@/data/store'

/** The number of the booking that the page before has left in the slice. Without one the page leads back. */
export function useBookingInSlice(navigation: ScreenNavigation): string {
  const [number] = useState(() => store.getState().booking.booking_number ?? '')
  useEffect(() => {
    if (!number) navigation.goBack()
  }, [number, navigation])
  return number
}
