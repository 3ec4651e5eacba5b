import { askAnew } from '@/data/queries/queryClient'

type Id = number | string | null | undefined

export const mbbvQueryKeys = {
  all: ['mbbv'] as const,
  schedules: () => [...mbbvQueryKeys.all, 'schedules'] as const,
  busList: () => [...mbbvQueryKeys.all, 'busList'] as const,
  busDetail: () => [...mbbvQueryKeys.all, 'busDetail'] as const,
  orderDetail: () => [...mbbvQueryKeys.all, 'orderDetail'] as const,
  transactionDetail: () => [...mbbvQueryKeys.all, 'transactionDetail'] as const,
  paymentMethod: (orderId: Id) => [...mbbvQueryKeys.all, 'paymentMethod', orderId] as const,
}

/** A checkout, a payment or a cancelled trip changes the order everywhere, and what is left on the trips. */
export const homecomingChanged = () => askAnew(mbbvQueryKeys.all)
