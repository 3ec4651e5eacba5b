import { lazyPart } from '@/device/lazyPart'

export { HomecomingTransactionListener } from './api/order'

// It comes with the activity tab, not with the start.
export const HomecomingTransactionList = lazyPart(async () => ({
  default: (await import('./components/HomecomingTransactionList')).HomecomingTransactionList,
}))
