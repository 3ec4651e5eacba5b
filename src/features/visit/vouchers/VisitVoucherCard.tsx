import { voucherTexts } from '@/features/booking'
import { CardVoucher } from '@/ui/cards/CardVoucher'
import type { VisitVouchers } from './useVisitVouchers'

/** The vouchers of a booking, and the way to others while they can be changed. */
export const VisitVoucherCard = ({ vouchers, totalVoucher, canChange, handleVoucher }: VisitVouchers) => (
  <CardVoucher
    {...voucherTexts(vouchers, totalVoucher)}
    border
    shadow={false}
    icon="iconVoucherYellow"
    iconDisabled="iconVoucherGray"
    righIcon={canChange ? 'iconRightArrow' : null}
    selected={vouchers.length > 0}
    disable={!canChange}
    btnDisabled={!canChange}
    onPress={() => handleVoucher(true)}
    onPressAction={() => handleVoucher(false)}
  />
)
