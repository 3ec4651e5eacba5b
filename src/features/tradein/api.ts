import { useMutation, useQuery } from '@tanstack/react-query'
import { blocking } from '@/data/blocking'
import { type Content, FETCH } from '@/data/fetch'
import { lookNow } from '@/data/queries/queryClient'

const BLOCK = { showLoading: true, loadingType: 'block' } as const

/** The questions about an old motorcycle. They are asked for once, and serve every trade-in after that. */
export const useQuestionsQuery = () =>
  useQuery({
    queryKey: ['selfAssessment'],
    queryFn: () => FETCH.getManualInspectQuestion(),
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
  })

export const useSaveTradeInMutation = () =>
  useMutation({
    mutationKey: ['saveTradeIn'],
    mutationFn: (request: Content<'postSaveTradeIn'>) => FETCH.postSaveTradeIn(BLOCK, request),
  })

export const useCancelTradeInMutation = () =>
  useMutation({
    mutationKey: ['cancelTradeIn'],
    mutationFn: (tradeIn: Content<'postCancelTradeIn'>) => FETCH.postCancelTradeIn(BLOCK, tradeIn),
  })

export const useAgreeOfferMutation = () =>
  useMutation({
    mutationKey: ['agreeOffer'],
    mutationFn: (offer: Content<'postAgreeOffer'>) =>
      FETCH.postAgreeOffer({ ...BLOCK, showAlertWhenError: true }, offer),
  })

export const useCancelOfferMutation = () =>
  useMutation({
    mutationKey: ['cancelOffer'],
    // A dealer may answer a refusal with a last offer: a second try of the first one must not refuse that as well.
    mutationFn: ({ isFinal = false, ...refusal }: Content<'postCancelOffer'> & { isFinal?: boolean }) =>
      FETCH.postCancelOffer({ ...BLOCK, showAlertWhenError: true, occasion: isFinal }, refusal),
  })

export const tradeInOrderKey = (id?: number | string) => ['tradeInOrder', String(id)] as const

const tradeInOrder = (id?: number | string) => ({
  queryKey: tradeInOrderKey(id),
  // Without an overlay: it would take away the reason of a refusal, after which this is asked again.
  queryFn: () => FETCH.postOrderMotorDetail({}, { id }),
  gcTime: 0,
})

/** The order that a trade-in pays for. An offer may have changed since it was last looked at. */
export const useTradeInOrderQuery = (id?: number | string) => useQuery({ ...tradeInOrder(id), enabled: Boolean(id) })
export const lookAtTradeInOrder = (id?: number | string) => blocking(lookNow)(tradeInOrder(id))

export const useRidingTestDetailQuery = (id?: number | string) =>
  useQuery({
    queryKey: ['ridingTestDetail', String(id)],
    queryFn: () => FETCH.ridingTestDetail({}, { id }),
    enabled: Boolean(id),
  })

/** At another hour it is still the same ride, and the answer says when that is. */
export const bookRide = async (order: Content<'ridingTestSave'>) => (await FETCH.ridingTestSave({}, order)).data

export const findShifts = async (schedule: Content<'ridingTestSchedule'>) =>
  (await FETCH.ridingTestSchedule({}, schedule)).data ?? []
