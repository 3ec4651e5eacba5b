export { useIsWalletLinked, walletLinkAddress } from './api/payment'
