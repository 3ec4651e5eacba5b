export { GlobalScanFailed } from './GlobalScanFailed'
export { GlobalScanQr } from './GlobalScanQr'
export { SearchLanding as SearchInApps } from './SearchLanding'
