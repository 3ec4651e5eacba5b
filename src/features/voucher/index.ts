export { VoucherAvailableInfoSticker } from './components/VoucherAvailableInfoSticker'
export { LatestVoucherSection, VoucherGroupListSection, VoucherRecommendSection } from './components/VoucherSections'
export { openDeal, openHeldVoucher, openLanding, openMyVoucher, openSearch } from './openers'
export { parseVoucherData } from './rules/order'
export { voucherEntries } from './rules/requests'
export {
  categorySelectedSelector,
  clearUserSelectedVouchers,
  setUserSelectedVouchers,
  useUserSelectedVouchers,
} from './selected'
export { useHeldVouchers, useVoucher } from './useVoucher'
export { useMaxStacking } from './useVoucherSelection'
