// A deal and its purchase, a held voucher and its use, codes, the flash sale.

export { DetailPromo } from './DetailPromo'
export { FlashSaleLanding } from './FlashSaleLanding'
export { SuccessContainer, VoucherSuccess } from './results'
export { TopupConfirmation } from './TopupConfirmation'
export { VoucherGame } from './VoucherGame'
export { VoucherSearch } from './VoucherSearch'
export { VoucherUserDetail } from './VoucherUserDetail'
