export { GlobalScanFailed } from './GlobalScanFailed'
export { GlobalScanQr } from './GlobalScanQr'
export { SearchContainer } from './SearchContainer'
export { SearchInApps } from './SearchInApps'
