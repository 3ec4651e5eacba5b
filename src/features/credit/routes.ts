import { feature, screen } from '@/data/navigation/feature'

export const creditFeature = feature(() => import('./screens'), {
  CreditOcrCamera: screen(),
  CreditVerifyIdCard: screen(),
  CreditConfirmationProcess: screen(),
  CreditScoreForm: screen(),
  CreditPersonalForm: screen(),
  CreditPreQualification: screen(),
  CreditOrderConfirmation: screen(),
  JorfInstallmentLanding: screen(),
  InstallmentOverview: screen(),
  InputAmount: screen(),
  JorfPaymentStatus: screen(),
  History: screen(),
})
