import type {
  CreditScoreFormValues,
  JorfContractInquiry,
  KtpPrefill,
  LoanRecommendation,
  ProductRecommendation,
} from '@/data/records/credit'
import type { JorfInstallmentPayment } from '@/data/records/orders'

export type VerifyIdCardParams =
  | {
      /** Back to the order, which then asks for the buyer's data itself and goes out without an application. */
      goBackToForm?: (nik: string) => void
    }
  | undefined

export type ConfirmationProcessParams = { params?: KtpPrefill | null; handleBack?: () => void } | undefined

/** What was filled in on an earlier visit, and who keeps it for the next one. */
interface Kept {
  entered?: CreditScoreFormValues
  onLeave?: (entered: CreditScoreFormValues) => void
}

export type ScoreFormParams = (Partial<KtpPrefill> & Kept) | undefined

export type PersonalFormParams = Kept | undefined

export type PreQualificationParams =
  | {
      score?: string
      loanRecommendations?: LoanRecommendation[]
      productRecommendation?: ProductRecommendation[]
    }
  | undefined

export type OrderConfirmationParams =
  { selectedLoan?: LoanRecommendation | null; selectedMotor?: ProductRecommendation | null } | undefined

export type OverviewParams = { objectData?: JorfContractInquiry } | undefined

export type InputAmountParams =
  { minimumPayment?: number; totalPayment?: number; setTotalPay?: (amount: number) => void } | undefined

export type PaymentStatusParams = { data?: JorfInstallmentPayment } | undefined
