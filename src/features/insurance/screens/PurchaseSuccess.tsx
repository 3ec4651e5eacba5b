import type { ScreenProps } from '@/data/navigation/feature'
import { customNavigate } from '@/data/navigationHelpers'
import { useBack } from '@/device/system/back'
import { InsurancePurchaseType, NavType } from '@/helpers/enums'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'
import { appMetrics } from '@/ui/theme'

export type PurchaseSuccessParams = { motorId?: number | string; insuranceType?: InsurancePurchaseType } | undefined

/** The proposal is with the insurer. There is no way back to it, only on to the motorcycle's insurances. */
export function PurchaseSuccess({ navigation, route }: ScreenProps<PurchaseSuccessParams>) {
  const { motorId: id, insuranceType = InsurancePurchaseType.MOTOR } = route.params ?? {}
  const openInsurances = () =>
    customNavigate(navigation, {
      navType: NavType.RESET,
      nextPage: ['Dashboard', 'InsuranceLanding', 'InsuranceDetail'],
      nextParams: { id, tabIndex: insuranceType === InsurancePurchaseType.MOTOR ? 1 : 0 },
      customIndex: 2,
    })
  useBack(() => {
    if (!navigation.isFocused()) return false
    openInsurances()
    return true
  })
  return (
    <ConfirmationTemplate
      imgName="iconClaimSuccess"
      imgStyle={{ width: appMetrics.screenWidth * 0.8, height: appMetrics.screenWidth * 0.8 }}
      title="Pengajuan asuransi kamu berhasil terkirim!"
      description="Pengajuan asuransi kamu sedang diteruskan ke pihak asuransi. Selanjutnya kamu akan segera dihubungi oleh pihak asuransi terkait. Mohon menunggu ya."
      footerTransparent
      footerOptions={{ button: [{ text: 'Lihat Asuransi Saya', full: true, onPress: openInsurances }] }}
    />
  )
}
