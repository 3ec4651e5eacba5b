import type { InsurancePackage } from '@/data/records/insurance'
import { slice } from './define'

export const TYPE = { SET_INSURANCE_PACKAGE: 'SET_INSURANCE_PACKAGE', RESET: 'insurance/RESET' } as const

interface InsurancePurchaseState {
  selectedPackage: InsurancePackage | null
}

const initial: InsurancePurchaseState = { selectedPackage: null }

export const insurancePurchaseReducer = slice(initial, {
  [TYPE.SET_INSURANCE_PACKAGE]: (_, { selectedPackage }: Pick<InsurancePurchaseState, 'selectedPackage'>) => ({
    selectedPackage,
  }),
  [TYPE.RESET]: () => initial,
})
