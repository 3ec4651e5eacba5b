// Choosing vouchers for an order, those one holds, and the paged lists of deals.

export { VoucherGroupList, VoucherLandingList, VoucherMerchantList, VoucherRecommended } from './DealLists'
export { MyVoucher } from './MyVoucher'
export { VoucherSelection as BookingVoucher } from './VoucherSelection'
