import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { store } from '@/data/store'

/** The number of the booking that a page was opened with, or that the page before has left in the slice. */
export function useBookingInSlice(navigation: ScreenNavigation, given?: number | string): string {
  const [number] = useState(() => String(given || store.getState().booking.booking_number || ''))
  // Without a booking the page has nothing to show.
  useFocusEffect(
    useCallback(() => {
      if (!number) navigation.goBack()
    }, [number, navigation]),
  )
  return number
}
