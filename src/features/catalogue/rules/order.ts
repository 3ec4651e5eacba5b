import type { MotorCatalog, MotorCatalogProduct, PurchaseMethod, PurchaseMethodOption } from '@/data/records/catalogue'
import { catalogH1OrderType } from '@/helpers/codes'
import { VALIDATION, validator } from '@/helpers/validators'
import { hasPriceRange } from './prices'

const { ORDER_TYPE_NORMAL, ORDER_TYPE_TRADEIN, ORDER_TYPE_TESTRIDE, ORDER_TYPE_TESTRIDE_TRADEIN } = catalogH1OrderType

const CASH: PurchaseMethodOption = { id: 1, value: 'TUNAI', label: 'Tunai' }
/** Down payment and tenor are chosen in the simulation. */
export const CREDIT: PurchaseMethodOption = {
  id: 2,
  value: 'KREDIT',
  label: 'Kredit',
  extraButton: { label: 'Simulasi Kredit', navigate: 'CreditSimulationLanding' },
}
export const PAYMENT_METHOD = [CASH, CREDIT]

/** A model that is still to come has no price to lend money for. */
export const offeredMethods = (motor: MotorCatalogProduct) => (hasPriceRange(motor) ? [CASH] : PAYMENT_METHOD)

/** What the buyer fills in. */
export interface OrderForm {
  name: string
  handphone: string
  address: string
  email: string
  /** Wants to hear of the order by e-mail. */
  allowEmail: boolean
  noted: string
}

export interface Purchase {
  method?: PurchaseMethod
  /** Credit is applied for in the app. */
  isJorfOffered: boolean
  /** The credit application has sent the buyer back, to order here. */
  showPersonalForm: boolean
}

/** Whether the credit application takes over, and asks for the buyer's data itself. */
export const isHandedOver = ({ method, isJorfOffered, showPersonalForm }: Purchase) =>
  method === 'KREDIT' && isJorfOffered && !showPersonalForm

export const getIsShowUserInfo = (purchase: Purchase) => Boolean(purchase.method) && !isHandedOver(purchase)

export const validateEmail = ({ email, allowEmail }: Pick<OrderForm, 'email' | 'allowEmail'>) =>
  !allowEmail || (Boolean(email) && !VALIDATION.email(email))

/** The credit application asks for name and number itself. */
export const validateFieldData = (form: OrderForm, purchase: Purchase) =>
  validateEmail(form) &&
  (isHandedOver(purchase) || Boolean(form.name.trim() && form.handphone && !validator.phoneNumber(form.handphone)))

type Place = Pick<MotorCatalog, 'userProvinceSelected' | 'userCitySelected' | 'userDistrictSelected'>

export const validateLocation = (place: Place, { address }: Pick<OrderForm, 'address'>, purchase: Purchase) =>
  isHandedOver(purchase) ||
  Boolean(
    place.userProvinceSelected?.id && place.userCitySelected?.id && place.userDistrictSelected?.id && address.trim(),
  )

export const validateDpTenor = (
  { dpSelected, tenorSelected }: Pick<MotorCatalog, 'dpSelected' | 'tenorSelected'>,
  method?: PurchaseMethod,
) => method !== 'KREDIT' || Boolean(dpSelected && tenorSelected)

/** What the result says of the order. */
export function orderKind({ isTradeIn, hasRide }: { isTradeIn: boolean; hasRide: boolean }) {
  if (isTradeIn) return hasRide ? ORDER_TYPE_TESTRIDE_TRADEIN : ORDER_TYPE_TRADEIN
  return hasRide ? ORDER_TYPE_TESTRIDE : ORDER_TYPE_NORMAL
}
