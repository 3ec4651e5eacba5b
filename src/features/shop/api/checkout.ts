import { useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import { rodanaQueryClient } from '@/data/queries/queryClient'
import type { PostOrderCatalog } from '@/data/records/shop'
import { cartAction } from '@/data/store/actions'
import { buildConfig } from '@/device/system/build'
import { STOCK } from './shop'

type Id = number | string

/** Somebody who looks for a dealer may be seen looking. */
const waitingAnimTimeout = 1000

const NOTHING = { torveData: null, availableStockData: [], unavailableStockData: [], paymentProcess: [] }

async function getStockInfo(
  { voucher, latitude, longitude, items }: PostOrderCatalog,
  regional_id: Id,
  signal: AbortSignal,
) {
  // What an earlier check found must not be ordered in the place of this one's.
  await cartAction.set(NOTHING)
  const [reply] = await Promise.all([
    FETCH.checkStockInfo(
      { requestName: 'checkStockInfo', saveToredux: false },
      { voucher, latitude, longitude, items, ...(buildConfig.MDCode === 'QVM' && { regional_id }) },
    ),
    new Promise((done) => setTimeout(done, waitingAnimTimeout)),
  ])
  const { data } = reply
  // Whoever has left may be ordering something else by now.
  if (!data || signal.aborted) throw reply
  await cartAction.set({
    torveData: data.torve,
    availableStockData: data.items.available,
    unavailableStockData: data.items.not_available,
    paymentProcess: data.payment_process ?? [],
  })
  return data
}

/** Which dealer near the pin can serve the order. The pages that follow find the answer in the cart's slice. */
export const useStockInfo = (order: PostOrderCatalog, regionalId: Id = '') =>
  useQuery({
    queryKey: [...STOCK, order],
    queryFn: ({ signal }) => getStockInfo(order, regionalId, signal),
    // Each visit asks once: what it found stays until the order is made.
    gcTime: 0,
    staleTime: Number.POSITIVE_INFINITY,
  })

/** Asks again for what an order has been refused for since; else what was found stays. */
export const lookAgain = () =>
  rodanaQueryClient.refetchQueries({ queryKey: STOCK, type: 'active', stale: true }, { cancelRefetch: false })

/** How the dealer takes money ahead. */
export const usePaymentMethods = (workshop_id: Id = '') =>
  useQuery({
    queryKey: ['shop', 'paymentMethods', workshop_id],
    queryFn: async () =>
      (await FETCH.catalogPaymentMethod({ requestName: 'catalogPaymentMethod' }, { workshop_id })).data
        ?.payment_method ?? [],
  })

export const checkPayment = (order_id: string) =>
  FETCH.catalogCheckPayment({ requestName: 'orderCatalogCheckQRISPayment', saveToredux: false }, { order_id })

export const useEwallets = () =>
  useQuery({
    queryKey: ['shop', 'ewallets'],
    queryFn: async () => (await FETCH.catalogEwallet({ requestName: 'ewallet' })).data ?? null,
  })

export const useHowToPay = () =>
  useQuery({
    queryKey: ['shop', 'howToPay'],
    queryFn: async () => (await FETCH.catalogHowToPay({ requestName: 'howToPay' })).data ?? null,
  })
