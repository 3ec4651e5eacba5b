// A deal and its purchase, a held voucher and its use, codes, the flash sale.

export { DetailPromo } from './DetailPromo'
export { SuccessContainer, VoucherSuccess } from './results'
export { VoucherUserDetail } from './VoucherUserDetail'
