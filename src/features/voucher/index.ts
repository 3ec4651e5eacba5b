export { LatestVoucherSection, VoucherGroupListSection, VoucherRecommendSection } from './components/VoucherSections'
export { FlashSaleCard } from './flashSale/FlashSaleCard'
export { FlashSaleItem } from './flashSale/FlashSaleItem'
export { FlashSaleVoucher } from './flashSale/FlashSaleVoucher'
export { TimerFlashSale } from './flashSale/TimerFlashSale'
export { CardMini } from './merchant/CardMini'
export { CardMerchantDashboard, CardWideV2 } from './merchant/CardWideV2'
export { openDeal, openHeldVoucher, openLanding, openMyVoucher, openSearch } from './openers'
export {
  categorySelectedSelector,
  clearUserSelectedVouchers,
  setUserSelectedVouchers,
  useUserSelectedVouchers,
} from './order/selectedVouchers'
export { useMaxStacking } from './order/useVoucherSelection'
export { VoucherAvailableInfoSticker } from './order/VoucherAvailableInfoSticker'
export { secondsLeft } from './rules/deals'
export { productCard, voucherCard } from './rules/flashSale'
export { parseVoucherData } from './rules/order'
export { voucherEntries } from './rules/requests'
export { useHeldVouchers, useVoucher } from './useVoucher'
