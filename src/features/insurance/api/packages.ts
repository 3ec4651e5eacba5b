import { useQuery } from '@tanstack/react-query'
import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import type { InsurancePackage, InsurancePurchaseOrder } from '@/data/records/insurance'
import type { MotorRecord } from '@/data/records/motor'
import { InsurancePurchaseType } from '@/helpers/enums'
import { getTotalPrice } from '../rules/purchase'

async function loadPackages(type: InsurancePurchaseType) {
  const { data } =
    type === InsurancePurchaseType.MOTOR
      ? await FETCH.getInsurancePackageMotor({ requestName: 'getInsurancePackageMotor' })
      : await FETCH.getInsurancePackageLife({ requestName: 'getInsurancePackageLife' })
  return data ?? []
}

/** The insurances that are on sale. */
export const usePackagesQuery = (type: InsurancePurchaseType) =>
  useQuery({ queryKey: ['insurance', 'packages', type], queryFn: () => loadPackages(type) })

/** What the chosen package costs and covers for this motorcycle. */
export const fetchGetInsuranceMotorDetail = blocking(async ({ product_data }: InsurancePackage, motor: MotorRecord) => {
  const { data } = await FETCH.getMotorInsuranceDetail(
    { requestName: 'getMotorInsuranceDetail' },
    {
      product_id: product_data.product_id,
      digit_code_3: motor['3_digit_code'],
      purchase_date_year: Number(motor.purchase_date?.slice(0, 4)) || null,
    },
  )
  if (!data) throw 'Detail asuransi untuk motor ini belum tersedia. Silakan coba lagi'
  return data
})

/** What a proposal costs a year at this moment; nothing once it isn't offered any more. */
export async function lookAtPremium(order: InsurancePurchaseOrder): Promise<number | undefined> {
  const { product_data: product, motorData: motor } = order
  const isMotor = order.type === 'motor' && motor
  const now = isMotor
    ? await fetchGetInsuranceMotorDetail(order, motor)
    : (await loadPackages(InsurancePurchaseType.LIFE)).find(({ product_id }) => product_id === product.product_id)
  if (!now) return undefined
  const offered = now.additional_package ?? []
  const additional_package = product.additional_package?.map(
    (chosen) => offered.find(({ package_id }) => package_id === chosen.package_id) ?? chosen,
  )
  return getTotalPrice({ ...product, price: now.price, additional_package })
}
