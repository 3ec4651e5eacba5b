import type { ScreenProps } from '@/data/navigation/feature'
import { InsurancePurchaseType } from '@/helpers/enums'
import type { SummaryParams } from '../params'
import { SummaryPage } from '../purchase/SummaryPage'
import { lifeSummary, motorSummary } from '../rules/summary'

export const MotorSummaryConfirmation = ({ navigation, route }: ScreenProps<SummaryParams>) => (
  <SummaryPage
    navigation={navigation}
    order={route.params?.postData}
    caption="Asuransi motor"
    type={InsurancePurchaseType.MOTOR}
    lines={motorSummary}
  />
)

export const LifeSummaryConfirmation = ({ navigation, route }: ScreenProps<SummaryParams>) => (
  <SummaryPage
    navigation={navigation}
    order={route.params?.postData}
    caption="Asuransi jiwa"
    type={InsurancePurchaseType.LIFE}
    lines={lifeSummary}
  />
)
