import type { ScreenNavigation } from '@/data/navigation/feature'
import { InsuranceCategoryType, InsurancePaymentStatus } from '@/helpers/enums'

/** A purchase on its way, as its pages are opened with it. */
export interface PurchaseParams {
  id?: number | string
  insuranceType?: InsuranceCategoryType
  /** The motorcycle that is to be insured. */
  motorId?: number | string
}

/** To the code that is waiting to be paid, else to the ways to pay. */
export const openPurchasePayment = (navigation: ScreenNavigation, purchase: PurchaseParams, status?: string | null) =>
  navigation.navigate(
    status === InsurancePaymentStatus.PENDING ? 'InsurancePurchaseQris' : 'InsurancePurchasePaymentList',
    { ...purchase, insuranceType: purchase.insuranceType ?? InsuranceCategoryType.motor },
  )
