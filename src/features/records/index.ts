export { useMotorServiceHistory } from './api/history'
export type { InvoiceParams, ServiceHistoryParams } from './params'
export { CardHotline, type CardHotlineProps } from './tracking/CardHotline'
