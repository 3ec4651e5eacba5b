export { GlobalScanFailed } from './GlobalScanFailed'
export { GlobalScanQr } from './GlobalScanQr'
export { SearchContainer } from './SearchContainer'
export { SearchLanding as SearchInApps } from './SearchInApps'
