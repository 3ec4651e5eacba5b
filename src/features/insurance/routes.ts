import { feature, screen } from '@/data/navigation/feature'
import type { PurchaseParams } from './purchase/payment'
import type { SummaryParams } from './purchase/SummaryPage'
import type { RenewalResultParams } from './renewal/end'
import type { ClaimStatusParams } from './screens/InsuranceClaimStatus'
import type { ContentParams } from './screens/InsuranceContentDetail'
import type { InsuranceDetailParams } from './screens/InsuranceDetail'
import type { PendingParams } from './screens/InsurancePending'
import type { PurchaseQrisParams } from './screens/InsurancePurchaseQris'
import type { PaidParams } from './screens/InsurancePurchaseSuccess'
import type { RenewalConfirmationParams } from './screens/InsuranceRenewalConfirmation'
import type { RenewalVerifiedParams } from './screens/InsuranceRenewalVerified'
import type { PurchaseSuccessParams } from './screens/PurchaseSuccess'

// Nobody outside puts words of their own on a result.
const result = { ownParams: ['imgName', 'title', 'description'] }

export const insuranceFeature = feature(() => import('./screens'), {
  InsurancePurchaseLanding: screen(),
  InsurancePurchaseDetail: screen(),
  InsurancePurchaseMotorPicker: screen<{ buyInsuranceFlow?: boolean } | undefined>({ internal: true }),
  InsurancePurchasePaymentList: screen<PurchaseParams | undefined>(),
  // Whoever opens the page from outside must not bring a code of their own.
  InsurancePurchaseQris: screen<PurchaseQrisParams>({
    ownParams: ['qrCode', 'created_at', 'expired_at', 'totalPrice', 'expiryTime'],
  }),
  MotorSummaryConfirmation: screen<SummaryParams>({ internal: true }),
  LifeSummaryConfirmation: screen<SummaryParams>({ internal: true }),
  InsuranceLifeInsuredForm: screen(),
  InsuranceMotorInsuredForm: screen(),
  InsuranceMotorPackageList: screen(),
  PurchaseSuccess: screen<PurchaseSuccessParams>(),
  InsurancePending: screen<PendingParams>(),
  InsurancePurchaseSuccess: screen<PaidParams>(),
  ProfileAssurance: screen(),
  InsuranceLanding: screen(),
  InsuranceDetail: screen<InsuranceDetailParams>(),
  InsuranceRenewalConfirmation: screen<RenewalConfirmationParams>(),
  InsuranceRenewalSelectPayment: screen(),
  InsuranceRenewalForm: screen(),
  InsuranceRenewalCODAddress: screen(),
  InsuranceRenewalWebForm: screen({ internal: true }),
  InsuranceRenewalPayment: screen(),
  InsuranceRenewalSuccess: screen<RenewalResultParams>(result),
  InsuranceRenewalSend: screen<RenewalResultParams>(result),
  InsuranceRenewalVerified: screen<RenewalVerifiedParams>(result),
  InsuranceClaimLanding: screen(),
  InsuranceClaimBranch: screen(),
  InsuranceClaimFormPersonalData: screen(),
  InsuranceClaimFormAddress: screen(),
  InsuranceClaimFormSupportingDocument: screen(),
  InsuranceClaimSuccess: screen(),
  InsuranceClaimFailed: screen(),
  InsuranceClaimDetail: screen(),
  InsuranceClaimStatus: screen<ClaimStatusParams>(),
  InsuranceContentDetail: screen<ContentParams>({ internal: true }),
})
