import { lazyPart } from '@/device/system/lazyPart'

export { HomecomingTransactionListener } from './api/order'

// It comes with the activity tab, not with the start.
export const HomecomingTransactionList = lazyPart(async () => ({
  default: (await import('./orderList/HomecomingTransactionList')).HomecomingTransactionList,
}))
