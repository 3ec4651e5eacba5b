export { InsuranceClaimBranch } from './InsuranceClaimBranch'
export { InsuranceClaimDetail } from './InsuranceClaimDetail'
export {
  InsuranceClaimFormContainer as InsuranceClaimFormAddress,
  InsuranceClaimFormContainer as InsuranceClaimFormPersonalData,
  InsuranceClaimFormContainer as InsuranceClaimFormSupportingDocument,
} from './InsuranceClaimFormPersonalData'
export { InsuranceClaimLanding } from './InsuranceClaimLanding'
export { InsuranceClaimStatus } from './InsuranceClaimStatus'
export { InsuranceClaimFailed, InsuranceClaimSuccess } from './InsuranceClaimSuccess'
export { InsuranceContentDetail } from './InsuranceContentDetail'
export { InsuranceDetail } from './InsuranceDetail'
export { InsuranceLanding } from './InsuranceLanding'
export {
  InsuranceLifeInsuredForm,
  InsuranceMotorInsuredForm,
  LifeSummaryConfirmation,
  MotorSummaryConfirmation,
} from './InsuranceMotorInsuredForm'
export { InsuranceMotorPackageList } from './InsuranceMotorPackageList'
export { InsurancePending } from './InsurancePending'
export { InsurancePurchaseDetail } from './InsurancePurchaseDetail'
export { InsurancePurchaseLanding } from './InsurancePurchaseLanding'
export { InsurancePurchaseMotorPicker } from './InsurancePurchaseMotorPicker'
export { InsurancePurchasePaymentList } from './InsurancePurchasePaymentList'
export { InsurancePurchaseQris } from './InsurancePurchaseQris'
export { InsurancePurchaseSuccess } from './InsurancePurchaseSuccess'
export { InsuranceRenewalCODAddress } from './InsuranceRenewalCODAddress'
export { InsuranceRenewalConfirmation } from './InsuranceRenewalConfirmation'
export { InsuranceRenewalForm } from './InsuranceRenewalForm'
export { InsuranceRenewalPayment } from './InsuranceRenewalPayment'
export { InsuranceRenewalSelectPayment } from './InsuranceRenewalSelectPayment'
export { InsuranceRenewalSend, InsuranceRenewalSuccess, InsuranceRenewalVerified } from './InsuranceRenewalSuccess'
export { InsuranceRenewalWebForm } from './InsuranceRenewalWebForm'
export { ProfileAssurance } from './ProfileAssurance'
export { PurchaseSuccess } from './PurchaseSuccess'
