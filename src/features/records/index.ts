export { useMotorServiceHistory } from './api/history'
export type { InvoiceParams, ServiceHistoryParams } from './params'
