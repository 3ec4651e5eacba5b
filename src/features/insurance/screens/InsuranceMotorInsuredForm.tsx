import type { ScreenProps } from '@/data/navigation/feature'
import { InsurancePurchaseType } from '@/helpers/enums'
import { InsuredForm } from '../purchase/InsuredForm'

export const InsuranceMotorInsuredForm = ({ navigation }: ScreenProps) => (
  <InsuredForm navigation={navigation} type={InsurancePurchaseType.MOTOR} />
)

export const InsuranceLifeInsuredForm = ({ navigation }: ScreenProps) => (
  <InsuredForm navigation={navigation} type={InsurancePurchaseType.LIFE} />
)
