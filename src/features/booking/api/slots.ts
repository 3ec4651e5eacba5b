import { useQuery } from '@tanstack/react-query'
import { blocking, IMPATIENT } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { useToday } from '@/data/hooks/useToday'
import { answerOf } from '@/data/queries/answerOf'
import { rodanaQueryClient } from '@/data/queries/queryClient'
import type { TimeSlot } from '@/data/records/booking'
import { dayOf, isFree } from '../rules/schedule'
import { bookingFormKeys } from './keys'

interface Question {
  torveId?: number | string
  /** "2026-03-31". */
  day?: string | null
  /** "bengkel" or "rumah". */
  type: string
}

/**
 * The times of a workshop's day. Whoever asks waits for them; a refusal says why nobody can come on that day. What the
 * app asks by itself, because an hour has passed in the background for instance, comes in silence.
 */
export function useSlotsQuery({ torveId, day, type }: Question) {
  const queryKey = bookingFormKeys.slots(torveId, day, type)
  const isKnown = Boolean(torveId && day)
  const { data, error, isFetching, refetch } = useQuery({
    queryKey,
    queryFn: () => {
      const { dataUpdateCount = 0, errorUpdateCount = 0 } = rodanaQueryClient.getQueryState(queryKey) ?? {}
      const isAsked = dataUpdateCount + errorUpdateCount === 0
      return FETCH.getSchedule(
        {
          showLoading: isAsked,
          loadingType: 'block',
          showAlertWhenError: isAsked,
          ...IMPATIENT,
        },
        { torve_id: torveId, book_date: day ?? '', booking_type: type },
      )
    },
    enabled: isKnown,
    // Times fill up while nobody looks, and an answer of before must not show first.
    gcTime: 0,
    retry: false,
  })
  const today = dayOf(useToday())
  return {
    data,
    error,
    /** Whether a time that was chosen before can't be had any more: a refusal says so only of a day that has passed. */
    isGone: (slot: Partial<TimeSlot> | null) =>
      Boolean(slot && (data ? !isFree(data.data ?? [], slot) : error && day && day < today)),
    isFetching,
    /** For whoever decides by the times: looked at once more, in silence, where they haven't come. */
    known: async () => (await answerOf({ data, error, refetch })).data?.data,
    /** Asks as if for the first time. */
    refetch: () => rodanaQueryClient.resetQueries({ queryKey, exact: true }),
    /** Looks whether the times are still the same. */
    refresh: async () => void (isKnown && (await refetch({ cancelRefetch: false }))),
  }
}

/** Moves a booking to another day and time. */
export const reschedule = blocking((booking_number: string, date: string, slot: Partial<TimeSlot>) =>
  FETCH.rescheduleBooking(
    {},
    { booking_number, date, pit_id: slot.pit_id ?? null, discount: slot.discount ?? 0, time: slot.time ?? null },
  ),
)
