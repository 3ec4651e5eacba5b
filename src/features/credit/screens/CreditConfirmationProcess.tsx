import { useRef, useState } from 'react'
import type { ScreenProps } from '@/data/navigation/feature'
import type { CreditScoreFormValues } from '@/data/records/credit'
import { buildConfig } from '@/device/system/build'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'
import { appMetrics } from '@/ui/theme'
import type { ConfirmationProcessParams } from '../params'

/** Whoever may apply decides whether to do it here, or to order without. */
export function CreditConfirmationProcess({ navigation, route }: ScreenProps<ConfirmationProcessParams>) {
  const [{ params, handleBack }] = useState(route.params ?? {})
  /** Whoever comes back from the form once more finds it as it was left. */
  const applicant = useRef<CreditScoreFormValues>(undefined)
  const apply = () =>
    navigation.navigate('CreditScoreForm', {
      ...params,
      entered: applicant.current,
      onLeave: (entered: CreditScoreFormValues) => {
        applicant.current = entered
      },
    })
  const decline = () => {
    navigation.goBack()
    handleBack?.()
  }
  return (
    <ConfirmationTemplate
      navigation={navigation}
      imgName="img-fitur-eksklusif"
      title="Akses ke fitur eksklusif"
      description={`Selamat! Kamu berhak mendapatkan akses fitur terbaru untuk pembiayaan kredit di ${buildConfig.AppName}.`}
      contentStyle={{ padding: appMetrics.gutter.base }}
      testID="creditConfirmationProcess_id_o0g1b8bk"
      footerOptions={{
        button: [
          { text: 'Tidak Tertarik', full: true, bordered: true, onPress: decline },
          { text: 'Lanjut', full: true, onPress: apply },
        ],
      }}
    />
  )
}
