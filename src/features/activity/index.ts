export { ActivityList } from './components/ActivityList'
export { CardHistoryOrder, type CardHistoryOrderProps } from './components/cards/CardHistoryOrder'
export { CardHistoryOrderDetail } from './components/cards/CardHistoryOrderDetail'
export {
  CardHistoryServis,
  type CardHistoryServisProps,
  CardService,
  ServiceList,
} from './components/cards/CardHistoryServis'
export { Fact, orderCardStyles } from './components/cards/parts'
export { usePendingPayment } from './open/payment'
export type { ActivityRouteParams } from './params'
export { partProgress, trackedCards, trackerStatuses } from './rules'
