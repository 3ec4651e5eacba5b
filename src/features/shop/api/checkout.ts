import { useQuery } from '@tanstack/react-query'
import { IMPATIENT } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import type { PostOrderCatalog, StockInfoResult, StockLine } from '@/data/records/shop'
import { isTivaro } from '@/device/system/build'
import { isPaidOnline } from '@/helpers/payments'
import { STOCK, stockRefused } from './shop'

type Id = number | string

/** Somebody who looks for a dealer may be seen looking. */
const waitingAnimTimeout = 1000

async function getStockInfo(order: PostOrderCatalog, regional_id: Id): Promise<StockInfoResult> {
  const { voucher, latitude, longitude } = order
  const reply = await FETCH.checkStockInfo(
    {},
    { voucher, latitude, longitude, items: order.items, ...(isTivaro && { regional_id }) },
  )
  if (!reply.data) throw reply
  const { torve, items, payment_process } = reply.data
  return {
    // An empty one is none.
    torve: torve?.id || torve?.torve_vtk_code ? torve : null,
    // Where the dealer has everything, or nothing, the other list may be missing.
    items: { available: items?.available ?? [], not_available: items?.not_available ?? [] },
    payment_process,
  }
}

/** These lines of the order as they are sold at this moment. */
export async function lookAtLines(order: PostOrderCatalog, lines: StockLine[]) {
  const { items } = await getStockInfo(order, order.regional_id).catch((refusal) => {
    stockRefused()
    throw refusal
  })
  const now = [...items.available, ...items.not_available]
  return lines.map((line) => now.find(({ id }) => id === line.id) ?? line)
}

/** Which dealer near the pin can serve the order. */
export const useStockInfo = (order: PostOrderCatalog, regionalId: Id = '') =>
  useQuery({
    queryKey: [...STOCK, order],
    queryFn: async () => {
      const seen = new Promise((done) => setTimeout(done, waitingAnimTimeout))
      const [stock] = await Promise.all([getStockInfo(order, regionalId), seen])
      return stock
    },
    // Each visit asks once: what it found stays until the order is made.
    gcTime: 0,
    staleTime: Number.POSITIVE_INFINITY,
  })

/** How the dealer takes money ahead. */
export const usePaymentMethods = (workshop_id: Id = '') =>
  useQuery({
    queryKey: ['shop', 'paymentMethods', workshop_id],
    queryFn: async () => (await FETCH.catalogPaymentMethod({}, { workshop_id })).data?.payment_method ?? [],
    select: (methods) => methods.filter(({ value }) => isPaidOnline(value)),
  })

export const checkPayment = (order_id: string) => FETCH.catalogCheckPayment(IMPATIENT, { order_id })

export const useEwallets = () =>
  useQuery({
    queryKey: ['shop', 'ewallets'],
    queryFn: async () => (await FETCH.catalogEwallet()).data ?? null,
  })

export const useHowToPay = () =>
  useQuery({
    queryKey: ['shop', 'howToPay'],
    queryFn: async () => (await FETCH.catalogHowToPay()).data ?? null,
  })
