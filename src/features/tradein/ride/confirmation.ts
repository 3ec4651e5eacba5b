import type { PendingRidingTest } from '@/data/records/ridingTest'
import { validator } from '@/helpers/validators'

/** What the person says on the page of the confirmation. */
export interface RideForm {
  userName: string
  userPhone: string
  email: string
  /** Wants to hear of the order by e-mail. */
  notif: boolean
  noted: string
  paymentSelected?: 'cash' | 'credit'
  /** The credit application has sent the buyer back. */
  showPersonalForm: boolean
}

interface RideTerms {
  /** Credit is applied for in the app. */
  isJorfOffered: boolean
  isEvent: boolean
}

/** Whether the credit application takes over, and asks for the buyer's data itself. */
export const isHandedOver = (form: RideForm, { isJorfOffered, isEvent }: RideTerms) =>
  form.paymentSelected === 'credit' && isJorfOffered && !form.showPersonalForm && !isEvent

export const validateEmail = ({ email, notif }: RideForm) => !notif || (Boolean(email) && !validator.email(email))

export function canBook(form: RideForm, ride: PendingRidingTest, terms: RideTerms): boolean {
  if (!form.paymentSelected || !validateEmail(form)) return false
  if (form.paymentSelected === 'credit' && !(ride.dp && ride.tenor)) return false
  if (isHandedOver(form, terms)) return true
  return Boolean(form.userName.trim() && form.userPhone && !validator.phoneNumber(form.userPhone) && ride.district?.id)
}
