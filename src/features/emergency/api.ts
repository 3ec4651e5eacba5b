import { blocking, IMPATIENT } from '@/data/blocking'
import { type Content, FETCH } from '@/data/fetch'
import { RUNNING_EMERGENCY } from '@/data/queries/bookings'
import { askAnew, LIVE, rodanaQueryClient } from '@/data/queries/queryClient'
import { useOwnQuery } from '@/data/queries/useOwnQuery'
import type { EmergencyBooking } from '@/data/records/emergency'
import { isUnanswered } from '@/data/request/errors'
import { dataOf } from '@/data/services/answer'
import { pointsChanged } from '@/features/membership'
import { emergencyStatus } from '@/helpers/enums'
import { isDone, isSearching, withOther } from './rules'

type Id = number | string

const PLACES_LAST = 3_600_000

/** Where help can be called: the provinces, and the cities of all of them. */
const provincesQuery = {
  queryKey: ['emergency', 'provinces'],
  queryFn: async () => (await FETCH.getProvinceEmergencyBooking()).data ?? [],
  staleTime: PLACES_LAST,
}
const citiesQuery = {
  queryKey: ['emergency', 'cities'],
  queryFn: async () => (await FETCH.getCityEmergencyBooking()).data ?? [],
  staleTime: PLACES_LAST,
}

/** The places as soon as they are there; whoever presses earlier waits for them. */
export const loadProvinces = blocking(() => rodanaQueryClient.fetchQuery(provincesQuery))
export const loadCities = blocking(() => rodanaQueryClient.fetchQuery(citiesQuery))

export const useProblemsQuery = () =>
  useOwnQuery({
    queryKey: ['emergency', 'problems'],
    queryFn: async () => (await FETCH.getListProblems()).data ?? [],
  })

/** The activity page shows the running service first. */
export const serviceChanged = () => void askAnew(RUNNING_EMERGENCY.queryKey)

/** Whoever has stopped calls one mechanic, however often the answer gets lost. */
export const createEmergencyBooking = blocking((request: Content<'createEmergencyBooking'>) =>
  FETCH.createEmergencyBooking({}, request).finally(serviceChanged),
)

/** The help that is on its way: nobody needs to call a second time. Only a yes tells that there is none. */
export async function runningServiceId(): Promise<Id | undefined> {
  const { data: running } = await FETCH.getEmergencyBooking(IMPATIENT)
  return running && !isDone(running) ? running.service?.id : undefined
}

const SERVICES = ['emergency', 'service']
const serviceKey = (id?: Id) => [...SERVICES, String(id)]

async function loadService(id?: Id): Promise<EmergencyBooking> {
  const known = rodanaQueryClient.getQueryData<EmergencyBooking>(serviceKey(id))
  const data: EmergencyBooking = await dataOf(FETCH.getEmergencyBookingDetail({}, {}, id)).catch(async (failure) => {
    // A search that ended, and left no help on its way, has found nobody.
    const isAnswered = failure.type === 'none' || !isUnanswered(failure)
    const mayHaveEnded = known && isSearching(known) && isAnswered
    if (!mayHaveEnded || (await runningServiceId().catch(() => id))) throw failure
    serviceChanged()
    throw { ...failure, isRefusal: true, data: { errorType: 'NOBODY_FREE' } }
  })
  // The card that leads here has to say the same.
  if (known?.service?.status !== data.service?.status) serviceChanged()
  return data
}

/** The mechanic's work moves on by itself: whoever opens the page, or comes back to it, sees how it stands. */
export const useServiceQuery = (id?: Id) =>
  useOwnQuery({
    ...LIVE,
    queryKey: serviceKey(id),
    queryFn: () => loadService(id),
    enabled: Boolean(id),
    // It stays in sight when the way to the backend is lost: the mechanic's number is on it.
    gcTime: Number.POSITIVE_INFINITY,
    staleTime: 0,
    refetchOnMount: 'always',
  })

export async function confirmCheckin(id?: Id) {
  await FETCH.confirmCheckin({ showAlertWhenError: true, occasion: id }, {})
  // Confirmed is confirmed, even if the service can't be asked for right now.
  rodanaQueryClient.setQueryData<EmergencyBooking>(serviceKey(id), (record) =>
    record?.service ? { ...record, service: { ...record.service, status: emergencyStatus.USER_CHECK_IN } } : record,
  )
  serviceChanged()
}

/** The service that was looked at last. */
export function currentServiceId(): Id | undefined {
  const looks = rodanaQueryClient.getQueryCache().findAll({ queryKey: SERVICES })
  const [last] = looks.sort((one, other) => other.state.dataUpdatedAt - one.state.dataUpdatedAt)
  return (last?.state.data as EmergencyBooking | undefined)?.service?.id
}

export const rateService = blocking(async (rating: Content<'emergencyBookingRating'>) => {
  const { data } = await FETCH.emergencyBookingRating({ showAlertWhenError: true }, rating)
  serviceChanged()
  void pointsChanged()
  return Number(data?.point_gained) || 0
})

// Telephone numbers

export const useContactsQuery = () =>
  useOwnQuery({
    queryKey: ['emergency', 'contacts'],
    queryFn: async () => (await FETCH.getEmergencyCallRegional()).data ?? [],
  })

export const useReasonsQuery = () =>
  useOwnQuery({
    queryKey: ['emergency', 'reasons'],
    queryFn: async () => withOther((await FETCH.getEmergencyServiceItems()).data ?? []),
  })

export const postSaveEmergency = blocking((report: Content<'postSaveEmergency'>) => FETCH.postSaveEmergency({}, report))
