export { openBooking } from './openBooking'
export { canChangeVoucher, isNewFlow, visitFeeRow, withVisitFee } from './rules/booking'
