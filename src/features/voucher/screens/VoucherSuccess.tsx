import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'
import { usePageBack } from '@/ui/pages/usePageBack'
import { appMetrics } from '@/ui/theme'
import { openOwnVouchers } from '../deals/purchase'

interface Props {
  imgName: string
  title: string
  description: string
}

/** Something went well: the way on leads to one's own vouchers, also with the phone's back button. */
function Done(props: Props) {
  usePageBack(openOwnVouchers)
  return (
    <ConfirmationTemplate
      {...props}
      imgStyle={{ width: SIZE, height: SIZE }}
      footerOptions={{ button: [{ text: 'Selesai', full: true, onPress: openOwnVouchers }] }}
    />
  )
}

const SIZE = appMetrics.screenWidth * 0.65

/** A deal was bought. */
export const VoucherSuccess = () => (
  <Done
    imgName="iconDone"
    title="Promo Berhasil dibeli"
    description="Harap gunakan voucher promo sebelum waktu berakhir"
  />
)

/** A workshop has taken a voucher. */
export const SuccessContainer = () => (
  <Done
    imgName="iconVoucherSuccess"
    title="Voucher Digunakan"
    description="Voucher berhasil digunakan untuk di servis motor kamu"
  />
)
