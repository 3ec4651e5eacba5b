import { feature, screen } from '@/data/navigation/feature'
import type {
  ClaimStatusParams,
  ContentParams,
  InsuranceDetailParams,
  MotorPickerParams,
  PaidParams,
  PendingParams,
  PurchaseParams,
  PurchaseQrisParams,
  PurchaseSuccessParams,
  RenewalConfirmationParams,
  RenewalResultParams,
  RenewalVerifiedParams,
  SummaryParams,
} from './params'

/** Only the app says that something was sent or paid. */
const done = { internal: true }

export const insuranceFeature = feature(() => import('./screens'), {
  InsurancePurchaseLanding: screen(),
  InsurancePurchaseDetail: screen(),
  InsurancePurchaseMotorPicker: screen<MotorPickerParams>({ internal: true }),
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
  PurchaseSuccess: screen<PurchaseSuccessParams>(done),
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
  InsuranceRenewalSuccess: screen<RenewalResultParams>(done),
  InsuranceRenewalSend: screen<RenewalResultParams>(done),
  // Nobody outside puts words of their own on a result.
  InsuranceRenewalVerified: screen<RenewalVerifiedParams>({ ownParams: ['imgName', 'title', 'description'] }),
  InsuranceClaimLanding: screen(),
  InsuranceClaimBranch: screen(),
  InsuranceClaimFormPersonalData: screen(),
  InsuranceClaimFormAddress: screen(),
  InsuranceClaimFormSupportingDocument: screen(),
  InsuranceClaimSuccess: screen(done),
  InsuranceClaimFailed: screen(done),
  InsuranceClaimDetail: screen(),
  InsuranceClaimStatus: screen<ClaimStatusParams>(),
  InsuranceContentDetail: screen<ContentParams>({ internal: true }),
})
