import { useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import { bookingFormKeys } from './keys'

interface Question {
  torveId?: number | string
  /** "2026-03-31". */
  day?: string | null
  /** "bengkel" or "rumah". */
  type: string
}

/** The times of a workshop's day. Whoever asks waits for them; a refusal says why nobody can come on that day. */
export const useSlotsQuery = ({ torveId, day, type }: Question) =>
  useQuery({
    queryKey: bookingFormKeys.slots(torveId, day, type),
    queryFn: () =>
      FETCH.getSchedule(
        {
          requestName: 'timeList',
          saveToredux: true,
          showLoading: true,
          loadingType: 'block',
          showAlertWhenError: true,
        },
        { torve_id: torveId, book_date: day ?? '', booking_type: type },
      ),
    enabled: Boolean(torveId && day),
    // Times fill up while nobody looks, and an answer of before must not show first.
    gcTime: 0,
    retry: false,
    refetchOnWindowFocus: false,
    // Nobody who is choosing a time is made to wait again.
    refetchOnReconnect: ({ state }) => !state.data,
  })
