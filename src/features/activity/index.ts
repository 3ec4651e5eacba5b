export { CardHistoryOrder, type CardHistoryOrderProps } from './cards/CardHistoryOrder'
export { CardHistoryOrderDetail } from './cards/CardHistoryOrderDetail'
export { CardHistoryServis, type CardHistoryServisProps, CardService, ServiceList } from './cards/CardHistoryServis'
