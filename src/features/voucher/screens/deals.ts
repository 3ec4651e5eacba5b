// A deal and its purchase, a held voucher and its use, codes, the flash sale.

export { FlashSaleLandingContainer as FlashSaleLanding } from './FlashSaleLandingContainer'
export { SuccessConfirmationContainer as SuccessContainer, VoucherSuccessContainer as VoucherSuccess } from './results'
export { TopupConfirmationContainer as TopupConfirmation } from './TopupConfirmationContainer'
export { VoucherDetailContainer as DetailPromo } from './VoucherDetailContainer'
export { VoucherGameContainer as VoucherGame } from './VoucherGameContainer'
export { VoucherSearchContainer as VoucherSearch } from './VoucherSearchContainer'
export { VoucherUserDetail } from './VoucherUserDetail'
