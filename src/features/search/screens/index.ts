export { GlobalScanFailed } from './GlobalScanFailed'
export { GlobalScanQr } from './GlobalScanQr'
