import { useMutation, useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import { LIVE, lookNow } from '@/data/queries/queryClient'
import { useAuthRedux } from '@/data/queries/useAuthRedux'
import { useOwnQuery } from '@/data/queries/useOwnQuery'
import { useRemoteConfigQuery } from '@/data/queries/useRemoteConfigQuery'
import type { MbbvTransaction } from '@/data/records/homecoming'
import { dataOr, ifKnown } from '@/data/services/answer'
import { normalizeBoolean } from '@/helpers/params'
import type { HomecomingFlags } from '../params'
import { paymentState } from '../rules/order'
import { mbbvQueryKeys } from './keys'
import { mbbvService } from './mbbvService'

type Id = number | string | null | undefined

/** Only the backend's own settings open the programme, whatever the edition says. */
export function useIsHomecomingOpen(): boolean {
  const { isLogin } = useAuthRedux()
  const { data } = useRemoteConfigQuery()
  return isLogin && normalizeBoolean(data?.mdConfig?.homecoming?.isShow)
}

/** An answer with `errors` tells of no order either. */
const orderIn = (answer: MbbvTransaction | null) => (answer?.errors ? null : answer)
const askOrder = async (id?: number | string) => orderIn(await mbbvService.transaction(id))
const CURRENT = { ...LIVE, queryKey: mbbvQueryKeys.transactionDetail(), queryFn: () => askOrder() }

/** The person's current order, from its checkout on; nothing before. */
export function useMBBVTransactionDetailQuery(options: { enabled?: boolean } = {}) {
  const isOpen = useIsHomecomingOpen()
  const { enabled } = { enabled: true, ...options }
  return useQuery({ ...CURRENT, enabled: isOpen && Boolean(enabled), staleTime: 0 })
}

/** Whether somebody has a ticket, or still has to pay one. What the page before knew counts until the answer is there. */
export function useHasOrder({ hasPendingTrx, hasPaidTrx }: NonNullable<HomecomingFlags> = {}): boolean {
  const { data } = useMBBVTransactionDetailQuery()
  const state = paymentState(data)
  return data === undefined ? Boolean(hasPendingTrx || hasPaidTrx) : state === 'pending' || state === 'paid'
}

/** Some backends know only the current order, which is the one that is meant unless they find the other. */
const findOrder = async (id: Id) => (id ? await askOrder(id) : null) ?? askOrder()

/** The order with this id, also a former one; without an id, the current one. */
export const useMBBVTransactionQuery = (id: Id) =>
  useOwnQuery({
    ...LIVE,
    queryKey: id ? [...CURRENT.queryKey, String(id)] : CURRENT.queryKey,
    queryFn: () => findOrder(id),
    staleTime: 0,
  })

export const fetchHomecomingTransactionDetail = () => lookNow(CURRENT)

/** The current order, for whoever may have to give it up: a no doesn't tell that there is none. */
export const askCurrentOrder = async () => orderIn(await dataOr(FETCH.getTransactionHomecoming(), null))

/**
 * The order whose money is waited for. A busy backend says no as well: as long as the order can be paid, it has gone only
 * where a yes tells of none.
 */
export const useOrderToPayQuery = (id: Id) =>
  useOwnQuery({
    ...LIVE,
    queryKey: [...CURRENT.queryKey, 'toPay', id],
    queryFn: async ({ client, queryKey }) => {
      const order = await findOrder(id)
      const known = client.getQueryData<MbbvTransaction>(queryKey)
      if (order || paymentState(known) !== 'pending') return order
      const current = await ifKnown(askCurrentOrder())
      return current === undefined ? known : current
    },
    // Whoever comes back later may be paying another order, or the same one anew.
    gcTime: 0,
    staleTime: 0,
  })

/** Draws nothing: where it stands, the current order is kept up to date. */
export function HomecomingTransactionListener() {
  useMBBVTransactionDetailQuery()
  return null
}

/** Passengers and motorcycle of an order that is being filled in. */
export const useMBBVOrderDetailQuery = (orderId: Id) =>
  useQuery({
    queryKey: [...mbbvQueryKeys.orderDetail(), orderId],
    queryFn: () => mbbvService.getOrderDetail(orderId ?? ''),
    enabled: Boolean(orderId),
  })

export const useMBBVOcrKtpMutation = () => useMutation({ mutationFn: mbbvService.getOcrKtp })
export const useMBBVUploadStnkMutation = () => useMutation({ mutationFn: mbbvService.uploadStnk })
export const useMBBVRegisterPassenger = () => useMutation({ mutationFn: mbbvService.registerPassenger })
export const useMBBVRegisterMotor = () => useMutation({ mutationFn: mbbvService.registerMotor })
export const useMBBVWantVoucherMutation = () => useMutation({ mutationFn: () => mbbvService.setWantVoucher() })
