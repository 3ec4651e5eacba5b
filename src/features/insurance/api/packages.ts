import { useQuery } from '@tanstack/react-query'
import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import type { InsurancePackage } from '@/data/records/insurance'
import type { MotorRecord } from '@/data/records/motor'
import { InsurancePurchaseType } from '@/helpers/enums'

/** The insurances that are on sale. */
export const usePackagesQuery = (type: InsurancePurchaseType) =>
  useQuery({
    queryKey: ['insurance', 'packages', type],
    queryFn: async () => {
      const { data } =
        type === InsurancePurchaseType.MOTOR
          ? await FETCH.getInsurancePackageMotor({ requestName: 'getInsurancePackageMotor' })
          : await FETCH.getInsurancePackageLife({ requestName: 'getInsurancePackageLife' })
      return data ?? []
    },
  })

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
