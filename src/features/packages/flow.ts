import type { ScreenNavigation } from '@/data/navigation/feature'
import { customNavigate } from '@/data/navigationHelpers'
import type { MotorRecord } from '@/data/records/motor'
import type { ContractServicePackage, PackagePlace, PackagePurchase } from '@/data/records/packages'
import { store, useAppSelector } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { NavType } from '@/helpers/enums'

type Id = number | string

interface Place {
  id?: Id
  name?: string
}

/** What somebody has chosen on the way to a package. The location picker and the motorcycle's page fill it too. */
export interface ContractServiceFlow extends PackagePurchase {
  motorSelected?: MotorRecord | null
  provinceSelected?: (Place & { province_id?: Id }) | null
  citySelected?: (Place & { city_id?: Id; reference_id?: Id; regional_id?: Id }) | null
  /** What is being bought. Of a purchase that goes on, maybe only name and price are known. */
  data?: Partial<ContractServicePackage> | null
  /** That of a purchase that goes on, whatever is chosen for the next one. */
  place?: PackagePlace
  /** The purchase began in the booking form. */
  isFromBooking?: boolean
  torveSelected?: { id?: Id; torve_vtk_code?: string } | null
}

declare module '@/data/store/userFlow' {
  interface UserFlow {
    contractService?: ContractServiceFlow | null
  }
}

const NOTHING: ContractServiceFlow = {}

export const useContractService = (): ContractServiceFlow =>
  useAppSelector(({ userFlow }) => userFlow.contractService) ?? NOTHING

export const contractService = (): ContractServiceFlow => store.getState().userFlow.contractService ?? NOTHING

/** Into the choices as they are now: other pages write them at the same time. */
export const updateContractService = (changes: ContractServiceFlow) =>
  userAction.set({ contractService: { ...contractService(), ...changes } })

export const clearContractService = () => userAction.set({ contractService: undefined })

/** What is held, with the purchases that wait for their money. Back doesn't lead to where it is bought. */
export const openOwnPackages = (navigation: ScreenNavigation) =>
  customNavigate(navigation, {
    navType: NavType.RESET,
    nextPage: ['Dashboard', 'ContractServiceLanding'],
    customIndex: 1,
    nextParams: { tabIndex: 1 },
  })
