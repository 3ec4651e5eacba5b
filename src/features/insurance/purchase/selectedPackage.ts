import type { InsurancePackage } from '@/data/records/insurance'
import { store, useAppSelector } from '@/data/store'
import { insurancePurchaseAction } from '@/data/store/actions'

/** The insurance that is being put together, from the package to the proposal. */
export const useSelectedPackage = () => useAppSelector(({ insurancePurchase }) => insurancePurchase.selectedPackage)

export const keepPackage = (selected: InsurancePackage) => insurancePurchaseAction.setSelectedPackage(selected)

export const selectedPackage = () => store.getState().insurancePurchase.selectedPackage
