import { type FetchQueryOptions, useQuery } from '@tanstack/react-query'
import { IMPATIENT } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { rodanaQueryClient } from '@/data/queries/queryClient'
import { orNone } from '@/data/services/answer'
import { bookingFormKeys } from './keys'

type Id = number | string

/** For which motorcycle, at which workshop, and paid by what. */
export interface ServiceQuestion {
  engine_number: string | null
  motor_type_id: Id | null
  mileage: string
  torve_id: Id
  /** A `BookingTypeCode`. */
  booking_type: number
  kpb_type: string | null
  /** The prepaid package, where no coupon pays. */
  contract_service_code?: string | null
}

const regularQuery = (question?: ServiceQuestion) => ({
  queryKey: bookingFormKeys.regularServices(...Object.values(question ?? {})),
  queryFn: () => orNone(FETCH.getByRecommendationV2(IMPATIENT, question as ServiceQuestion)),
})

const otherQuery = ({ contract_service_code: _, ...question }: ServiceQuestion) => ({
  queryKey: bookingFormKeys.otherServices(...Object.values(question)),
  queryFn: () => orNone(FETCH.getOtherServiceV2(IMPATIENT, question)),
})

/** What the workshop does regularly; asked for ahead, so that the list is there when it is opened. */
export const useRegularServicesQuery = (question: ServiceQuestion | undefined, isSettled: boolean) =>
  useQuery({ ...regularQuery(question), enabled: Boolean(question) && isSettled })

/** The lists to choose from. One that is there isn't asked for again; that there is none may have been said in passing. */
const listOf = <Answer extends { data?: unknown }>(query: FetchQueryOptions<Answer>) =>
  rodanaQueryClient.fetchQuery({ ...query, staleTime: ({ state }) => (state.data?.data ? 'static' : 0) })

export const loadRegularServices = (question: ServiceQuestion) => listOf(regularQuery(question))
export const loadOtherServices = (question: ServiceQuestion) => listOf(otherQuery(question))
