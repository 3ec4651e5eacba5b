import type { ScreenNavigation } from '@/data/navigation/feature'
import { InsuranceCategoryType, InsurancePaymentStatus } from '@/helpers/enums'
import type { PurchaseParams } from '../params'

/** To the code that is waiting to be paid, else to the ways to pay. */
export const openPurchasePayment = (navigation: ScreenNavigation, purchase: PurchaseParams, status?: string | null) =>
  navigation.navigate(
    status?.toLowerCase() === InsurancePaymentStatus.PENDING ? 'InsurancePurchaseQris' : 'InsurancePurchasePaymentList',
    { ...purchase, insuranceType: purchase.insuranceType ?? InsuranceCategoryType.motor },
  )
