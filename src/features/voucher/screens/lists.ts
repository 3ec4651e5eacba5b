// Choosing vouchers for an order, those one holds, and the paged lists of deals.

export { VoucherGroupList, VoucherLandingList, VoucherMerchantList, VoucherRecommended } from './DealLists'
