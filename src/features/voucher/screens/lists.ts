// Choosing vouchers for an order, those one holds, and the paged lists of deals.

export { VoucherGroupList, VoucherLandingList, VoucherMerchantList, VoucherRecommended } from './DealLists'
export { MyVoucher } from './MyVoucher'
export { OrderVoucher } from './OrderVoucher'
export { OrderVoucherDetail } from './OrderVoucherDetail'
export { VoucherDetail as BookingVoucherDetail } from './VoucherDetail'
export { VoucherSelection as BookingVoucher } from './VoucherSelection'
