export { useIsWalletLinked, walletLinkAddress } from './api/payment'
export { openBooking } from './openBooking'
