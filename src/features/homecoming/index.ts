import { lazy } from 'react'

export { HomecomingTransactionListener } from './api/order'

// It comes with the activity tab, not with the start.
export const HomecomingTransactionList = lazy(async () => ({
  default: (await import('./components/HomecomingTransactionList')).HomecomingTransactionList,
}))
