export { useIsWalletLinked, walletLinkAddress } from './api/payment'
export { InfoService_v2 } from './components/InfoService_v2'
export { openBooking } from './openBooking'
export { canChangeVoucher, isNewFlow, withVisitFee } from './rules/booking'
