export { InvoiceWebView } from './InvoiceWebView'
export { MotorServiceHistoryDetail } from './MotorServiceHistoryDetail'
