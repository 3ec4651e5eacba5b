import { useFocusEffect } from '@react-navigation/native'
import { skipToken, useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import { RUNNING_EMERGENCY, UPCOMING_BOOKINGS } from '@/data/queries/bookings'
import { refetchStale, rodanaQueryClient } from '@/data/queries/queryClient'
import {
  INSTALLMENTS_KEY,
  PENDING_BOOKING_PAYMENT_KEY,
  TRANSACTIONS_HISTORY_KEY,
  TRANSACTIONS_KEY,
} from '@/data/queries/transactions'
import type { TrackingResult } from '@/data/records/orders'

const TRACKED = ['trackingResult'] as const

/** What was looked up last with the tracking search, for as long as the session lasts. */
export const useTrackedQuery = () =>
  useQuery<TrackingResult>({ queryKey: TRACKED, queryFn: skipToken, gcTime: Number.POSITIVE_INFINITY })

export const keepTracked = (result: TrackingResult) => {
  rodanaQueryClient.setQueryDefaults(TRACKED, { gcTime: Number.POSITIVE_INFINITY })
  rodanaQueryClient.setQueryData(TRACKED, result)
}

const LISTS = [
  UPCOMING_BOOKINGS.queryKey,
  RUNNING_EMERGENCY.queryKey,
  PENDING_BOOKING_PAYMENT_KEY,
  TRANSACTIONS_KEY,
  TRANSACTIONS_HISTORY_KEY,
  INSTALLMENTS_KEY,
]

/** Asks for every list that is on display somewhere. */
export const refetchLists = () =>
  Promise.all(LISTS.map((queryKey) => rodanaQueryClient.refetchQueries({ queryKey, type: 'active' })))

const freshen = () => refetchStale(...LISTS)
export const useFreshOnFocus = () => useFocusEffect(freshen)

export const acceptTerms = (booking_number?: string) => FETCH.bookingAcceptTnC({}, { booking_number })
