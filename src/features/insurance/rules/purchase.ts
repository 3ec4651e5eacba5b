import type {
  InsuranceAddOn,
  InsuranceListing,
  InsurancePackage,
  InsuranceProduct,
  InsurancePurchaseOrder,
  InsuranceUse,
  InsuredPerson,
} from '@/data/records/insurance'
import type { MotorRecord } from '@/data/records/motor'
import { InsurancePurchaseType } from '@/helpers/enums'
import { normalizeBoolean } from '@/helpers/params'

export const addOnsPrice = (addOns?: InsuranceAddOn[] | null): number =>
  (addOns ?? []).reduce((sum, { package_price }) => sum + Number(package_price), 0)

/** What a year costs without add-ons: the motorcycle's own premium, else the list's. */
export const basePrice = (product?: InsuranceProduct | null): number =>
  Number(product?.price || product?.estimate_price || 0)

/** What a year costs with all add-ons of the product. */
export const getTotalPrice = (product?: InsuranceProduct | null): number =>
  basePrice(product) + addOnsPrice(product?.additional_package)

/** A package is chosen. Its price is only where the premium starts: the motorcycle decides. */
export const chosenPackage = (
  { price, ...listed }: InsuranceListing,
  type: InsurancePurchaseType,
): InsurancePackage => ({
  product_data: { ...listed, insuranceType: type, estimate_price: price, price: null },
})

/** Insurers want to know when the dealer sold the motorcycle, and what it is. */
export const checkEligiblePurchase = (motor: MotorRecord) =>
  Boolean(motor.purchase_date && motor['3_digit_code']) && !normalizeBoolean(motor.is_cross_md)

export const typeInsuranceList: InsuranceUse[] = [
  { key: 'k1', name: 'Pribadi', information: 'Kendaraan digunakan untuk kepentingan transportasi pribadi' },
  { key: 'k2', name: 'Komersial', information: 'Kendaraan digunakan untuk kepentingan transportasi komersial' },
  { key: 'k3', name: 'Dinas', information: 'Kendaraan digunakan untuk kepentingan transportasi dinas' },
]

/** All add-ons stay in the package, each with whether it was chosen: the way back leads to the same offer. */
export function withChoices(selected: InsurancePackage, use: InsuranceUse, chosen: InsuranceAddOn['package_id'][]) {
  const { product_data } = selected
  const additional_package = (product_data.additional_package ?? []).map((addOn) => ({
    ...addOn,
    is_selected: chosen.includes(addOn.package_id),
  }))
  return { ...selected, typeInsuranceSelected: use, product_data: { ...product_data, additional_package } }
}

/** The proposal for the insurer. Fields that were left empty don't travel. */
export function progressData(selected: InsurancePackage, person: InsuredPerson): InsurancePurchaseOrder {
  const { product_data } = selected
  const isMotor = product_data.insuranceType === InsurancePurchaseType.MOTOR
  const product = isMotor
    ? {
        ...product_data,
        additional_package: product_data.additional_package?.filter((addOn) => addOn.is_selected) ?? [],
      }
    : product_data
  const filled = Object.entries(person).filter(([, value]) => value !== '' && value !== undefined)
  return {
    ...selected,
    ...(Object.fromEntries(filled) as unknown as InsuredPerson),
    product_data: product,
    product_id: product.product_id ?? '',
    type: isMotor ? 'motor' : 'life',
    total_price: getTotalPrice(product),
  }
}
