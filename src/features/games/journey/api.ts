import { useQuery } from '@tanstack/react-query'
import { blockingAtFirst } from '@/data/blocking'
import { FETCH } from '@/data/fetch'

const load = blockingAtFirst(async (range: number) => (await FETCH.getWrappedJourney({}, { range })).data ?? null)

/** It is told once a visit: coming back to the app begins no second load over the open page. */
export const useJourneyQuery = (days: number) =>
  useQuery({
    queryKey: ['wrappedJourney', days],
    queryFn: () => load(days),
    enabled: days > 0,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
  })
