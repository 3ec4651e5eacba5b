import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import type { InsurancePurchaseOrder } from '@/data/records/insurance'
import { insurancesChanged } from './held'

type Id = number | string

export const sendOrder = blocking(async (order: InsurancePurchaseOrder) => {
  await FETCH.buyInsurancePackageMotor({ requestName: 'buyInsurancePackage', showAlertWhenError: true }, order)
  void insurancesChanged()
})

export const openPayment = blocking(async (id: Id) => {
  const body = { id, type_epayment: 'qris' } as const
  const { data } = await FETCH.payQrisInsurancePackage({ requestName: 'payQris', showAlertWhenError: true }, body)
  void insurancesChanged()
  return data
})

/** The payment that was opened before. */
export const readPayment = blocking(async (id: Id) => {
  const options = { requestName: 'getQrisDataInsurance', showAlertWhenError: true }
  return (await FETCH.payQrisInsurancePackage(options, { id })).data
})
