import type { ScreenProps } from '@/data/navigation/feature'
import { InsurancePurchaseType } from '@/helpers/enums'
import type { InsuredParams } from '../params'
import { InsuredForm } from '../purchase/InsuredForm'

export const InsuranceMotorInsuredForm = ({ navigation, route }: ScreenProps<InsuredParams>) => (
  <InsuredForm navigation={navigation} type={InsurancePurchaseType.MOTOR} {...route.params} />
)

export const InsuranceLifeInsuredForm = ({ navigation, route }: ScreenProps<InsuredParams>) => (
  <InsuredForm navigation={navigation} type={InsurancePurchaseType.LIFE} {...route.params} />
)
