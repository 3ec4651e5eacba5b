import type { InsurancePurchaseOrder, InsuredPerson, RenewalTarget } from '@/data/records/insurance'
import type { InsuranceCategoryType, InsurancePurchaseType } from '@/helpers/enums'
import type { Amount } from '@/helpers/numbers'

/** Who is to be insured, as filled in for each motorcycle; the list of packages holds it, for another look at them. */
export type InsuredParams = { entered?: Map<string, Partial<InsuredPerson>> } | undefined

export type SummaryParams = { postData?: InsurancePurchaseOrder } | undefined

/** A purchase on its way, as its pages are opened with it. */
export interface PurchaseParams {
  id?: number | string
  insuranceType?: InsuranceCategoryType
  /** The motorcycle that is to be insured. */
  motorId?: number | string
}

export type RenewalResultParams =
  | {
      imgName?: string
      title?: string
      description?: string
      /** The motorcycle whose insurances come next. */
      id?: number | string
    }
  | undefined

export type PaidParams = { id?: number | string; tabIndex?: number } | undefined

export type RenewalVerifiedParams = (RenewalResultParams & RenewalTarget & { value_of_renewal?: Amount }) | undefined

export type InsuranceDetailParams = { id?: number | string; tabIndex?: number } | undefined

export type RenewalConfirmationParams =
  | (RenewalTarget & {
      /** The renewal's data was verified: what it costs has to be asked for. */
      refresh?: boolean
    })
  | undefined

/** The payment travels along when it was opened just now. */
export type PurchaseQrisParams =
  | (PurchaseParams & {
      qrCode?: string | null
      created_at?: string | null
      expired_at?: string
      totalPrice?: number
      expiryTime?: number
    })
  | undefined

export type PendingParams = (PurchaseParams & { paymentStatus?: string | null }) | undefined

export type PurchaseSuccessParams = { motorId?: number | string; insuranceType?: InsurancePurchaseType } | undefined

export type MotorPickerParams = (InsuredParams & { buyInsuranceFlow?: boolean }) | undefined

export type ClaimStatusParams = { claim_id?: number | string } | undefined

export type ContentParams = { screenData?: { html?: string; title?: string } } | undefined
