import { useQuery } from '@tanstack/react-query'
import { blocking } from '@/data/blocking'
import { type Content, FETCH } from '@/data/fetch'
import { useAuthRedux } from '@/data/queries/useAuthRedux'
import { rodanaQueryClient } from '@/data/queryClient'

const PLACES_LAST = 3_600_000

const list = <Item>(data: Item[] | null | undefined): Item[] => (Array.isArray(data) ? data : [])

/** Where help can be called: the provinces, and the cities of all of them. */
export const provincesQuery = {
  queryKey: ['emergency', 'provinces'],
  queryFn: async () => list((await FETCH.getProvinceEmergencyBooking({ requestName: 'provinces' })).data),
  staleTime: PLACES_LAST,
}
export const citiesQuery = {
  queryKey: ['emergency', 'cities'],
  queryFn: async () => list((await FETCH.getCityEmergencyBooking({ requestName: 'cities' })).data),
  staleTime: PLACES_LAST,
}

/** The places as soon as they are there; whoever presses earlier waits for them. */
export const loadProvinces = blocking(() => rodanaQueryClient.fetchQuery(provincesQuery))
export const loadCities = blocking(() => rodanaQueryClient.fetchQuery(citiesQuery))

export function useProblemsQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: ['emergency', 'problems'],
    queryFn: async () => list((await FETCH.getListProblems({ requestName: 'listProblems' })).data),
    enabled: isLogin,
  })
}

/** The activity page shows the running service first. */
const serviceChanged = () => void rodanaQueryClient.invalidateQueries({ queryKey: ['emergencyBooking'] })

export async function createEmergencyBooking(request: Content<'createEmergencyBooking'>) {
  await FETCH.createEmergencyBooking({ requestName: 'createEmergencyBooking' }, request)
  serviceChanged()
}
