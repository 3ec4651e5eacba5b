export { useIsWalletLinked } from './api/payment'
