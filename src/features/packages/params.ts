import type { MotorRecord } from '@/data/records/motor'
import type { ContractServicePackage, PackageSettings } from '@/data/records/packages'
import type { PackageKind } from './rules'

/** Takes the package that a booking is to use. */
type ChoosePackage = (held: ContractServicePackage) => void

export type PackageLandingParams =
  | {
      /** 0 what is for sale, 1 what is held, 2 what is over. */
      tabIndex?: number
      /** The motorcycle of the purchase that ended here. */
      boughtFor?: number | string
      /** Only this motorcycle's packages. */
      motorData?: MotorRecord | null
      handleSelect?: ChoosePackage
    }
  | undefined

export type PackageDetailParams =
  | {
      data?: ContractServicePackage
      settings?: PackageSettings
      type?: PackageKind
      /** The motorcycle whose packages were asked for. */
      motorId?: number | string
      boughtFor?: number | string
      handleSelect?: ChoosePackage
      isFromBooking?: boolean
    }
  | undefined
