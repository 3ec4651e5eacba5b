import type { ScreenProps } from '@/data/navigation/feature'
import { InsurancePurchaseType } from '@/helpers/enums'
import { InsuredForm } from '../purchase/InsuredForm'
import { SummaryPage, type SummaryParams } from '../purchase/SummaryPage'
import { lifeSummary, motorSummary } from '../rules/summary'

const { LIFE, MOTOR } = InsurancePurchaseType

export const InsuranceLifeInsuredForm = ({ navigation }: ScreenProps) => (
  <InsuredForm navigation={navigation} type={LIFE} />
)

export const InsuranceMotorInsuredForm = ({ navigation }: ScreenProps) => (
  <InsuredForm navigation={navigation} type={MOTOR} />
)

export const LifeSummaryConfirmation = ({ navigation, route }: ScreenProps<SummaryParams>) => (
  <SummaryPage
    navigation={navigation}
    order={route.params?.postData}
    caption="Asuransi jiwa"
    type={LIFE}
    lines={lifeSummary}
  />
)

export const MotorSummaryConfirmation = ({ navigation, route }: ScreenProps<SummaryParams>) => (
  <SummaryPage
    navigation={navigation}
    order={route.params?.postData}
    caption="Asuransi motor"
    type={MOTOR}
    lines={motorSummary}
  />
)
