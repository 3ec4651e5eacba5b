import { ServiceVouchers } from '@/features/booking'
import type { VisitVouchers } from './useVisitVouchers'

/** The vouchers of a booking, and the way to others while they can be changed. */
export const VisitVoucherCard = ({ vouchers, totalVoucher, canChange, pickerParams }: VisitVouchers) => (
  <ServiceVouchers chosen={vouchers} available={totalVoucher} picker={pickerParams} isLocked={!canChange} />
)
