import type { InsurancePackage } from '@/data/records/insurance'
import { store, useAppSelector } from '@/data/store'
import { insurancePurchaseAction } from '@/data/store/actions'

/** The insurance that is being put together, from the package to the proposal. */
export const useSelectedPackage = () =>
  useAppSelector(({ insurancePurchase }) => insurancePurchase.selectedPackage as InsurancePackage | null)

export const keepPackage = (selected: InsurancePackage) =>
  insurancePurchaseAction.setSelectedPackage(selected as unknown as Record<string, unknown>)

export const selectedPackage = () => store.getState().insurancePurchase.selectedPackage as InsurancePackage | null
