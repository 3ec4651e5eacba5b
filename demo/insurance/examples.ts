import { addExamples, BUDIS_ENGINE, BUDIS_NUMBER, requestData } from '../server/exampleHelpers'
import { state } from '../server/state'
import { thisYear } from '../world/days'

const INSURED = {
  customer_name: 'Budi Santoso',
  born_date: '1990-04-12',
  ktp_no: '9971011204900001',
  phone_number: BUDIS_NUMBER,
  address: 'Jl. Melati 5',
  subdistrict_id: 1,
  user_motorcycle_id: 2001,
  product_id: 701,
  product_data: { additional_package: [] },
}

const purchasePayload = async () => {
  const { price } = await requestData('getMotorInsuranceDetail', { product_id: 701, digit_code_3: 'V22' })
  return { ...INSURED, total_price: price }
}

const RENEWAL = { engine_number: BUDIS_ENGINE, type: 'pa', duration: 3 }

addExamples({
  buyInsurancePackageMotor: purchasePayload,
  payQrisInsurancePackage: async () => {
    await requestData('buyInsurancePackageMotor', await purchasePayload())
    return { id: state.purchases[0]?.id, type_epayment: 'qris' }
  },
  postClaimInsurance: () => ({ polis_number: `POL-${thisYear()}-007501`, engine_number: BUDIS_ENGINE }),
  submitInsuranceRenewal: RENEWAL,
  payInsuranceRenewal: async () => ({ ...RENEWAL, ...(await requestData('submitInsuranceRenewal', RENEWAL)) }),
})
