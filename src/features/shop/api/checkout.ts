import { useQuery } from '@tanstack/react-query'
import { IMPATIENT } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import type { PostOrderCatalog } from '@/data/records/shop'
import { buildConfig } from '@/device/system/build'
import { STOCK } from './shop'

type Id = number | string

/** Somebody who looks for a dealer may be seen looking. */
const waitingAnimTimeout = 1000

async function getStockInfo({ voucher, latitude, longitude, items }: PostOrderCatalog, regional_id: Id) {
  const [reply] = await Promise.all([
    FETCH.checkStockInfo(
      { requestName: 'checkStockInfo' },
      { voucher, latitude, longitude, items, ...(buildConfig.MDCode === 'QVM' && { regional_id }) },
    ),
    new Promise((done) => setTimeout(done, waitingAnimTimeout)),
  ])
  if (!reply.data) throw reply
  return reply.data
}

/** Which dealer near the pin can serve the order. */
export const useStockInfo = (order: PostOrderCatalog, regionalId: Id = '') =>
  useQuery({
    queryKey: [...STOCK, order],
    queryFn: () => getStockInfo(order, regionalId),
    // Each visit asks once: what it found stays until the order is made.
    gcTime: 0,
    staleTime: Number.POSITIVE_INFINITY,
  })

/** How the dealer takes money ahead. */
export const usePaymentMethods = (workshop_id: Id = '') =>
  useQuery({
    queryKey: ['shop', 'paymentMethods', workshop_id],
    queryFn: async () =>
      (await FETCH.catalogPaymentMethod({ requestName: 'catalogPaymentMethod' }, { workshop_id })).data
        ?.payment_method ?? [],
  })

export const checkPayment = (order_id: string) =>
  FETCH.catalogCheckPayment({ requestName: 'orderCatalogCheckQRISPayment', ...IMPATIENT }, { order_id })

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
