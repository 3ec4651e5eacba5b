import { useMutation, useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import { LIVE, lookNow } from '@/data/queries/queryClient'
import { useAuthRedux } from '@/data/queries/useAuthRedux'
import { useOwnQuery } from '@/data/queries/useOwnQuery'
import { useRemoteConfigQuery } from '@/data/queries/useRemoteConfigQuery'
import type { MbbvTransaction } from '@/data/records/homecoming'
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
const askOrder = async (id?: number | string): Promise<MbbvTransaction | null> => {
  const order = await mbbvService.transaction(id)
  return order && !order.errors ? order : null
}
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

/** The order with this id, also a former one; without an id, the current one. */
export const useMBBVTransactionQuery = (id: Id) =>
  useOwnQuery({
    ...LIVE,
    queryKey: id ? [...CURRENT.queryKey, String(id)] : CURRENT.queryKey,
    // Some backends know only the current order, which is the one that is meant unless they find the other.
    queryFn: async () => (id ? await askOrder(id) : null) ?? askOrder(),
    staleTime: 0,
  })

export const fetchHomecomingTransactionDetail = () => lookNow(CURRENT)

/** The current order, for whoever gives it up: a no doesn't tell that there is none. */
export const askCurrentOrder = async () => (await FETCH.getTransactionHomecoming()).data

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
