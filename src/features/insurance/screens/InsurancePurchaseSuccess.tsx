import { useEffect } from 'react'
import type { ScreenProps } from '@/data/navigation/feature'
import { NavType } from '@/helpers/enums'

export type PaidParams = { id?: number | string; tabIndex?: number } | undefined

/** Opened by the message that the money has come; `id` is the motorcycle's, `tabIndex` where the insurance stands there. */
export function InsurancePurchaseSuccess({ navigation, route }: ScreenProps<PaidParams>) {
  const { id, tabIndex } = route.params ?? {}
  useEffect(() => {
    navigation.replace('GlobalConfirmationContainer', {
      title: 'Pembayaran Terkonfirmasi',
      description:
        'Pembayaran telah berhasil. Proposal asuransi kamu sedang diteruskan ke pihak asuransi. Mohon menunggu untuk informasi lebih lanjut ya!',
      imgName: 'iconPaymentSuccess',
      buttonName: 'OK',
      nextNavigation: {
        navType: NavType.RESET,
        nextPage: ['Dashboard', 'InsurancePurchaseLanding', 'InsuranceDetail'],
        nextParams: { id, tabIndex },
        customIndex: 2,
      },
    })
  }, [navigation, id, tabIndex])
  return null
}
