import type { Amount } from '@/helpers/numbers'
import type { BookingPaymentOption } from './booking'
import type { ServerFlag } from './profile/profile'

type Id = number | string

/** One of the packages of a group that is for sale. */
interface PackagePart {
  package_name?: string | null
  name?: string | null
  package_work_detail?: string[] | null
}

export interface PackageWorkshop {
  torve_code: string
  torve_name?: string
  name?: string
}

/** A prepaid service package: for sale as a group, in somebody's hands for one motorcycle, or used up. */
export interface ContractServicePackage {
  id: Id
  image?: string | null
  icon?: string | null

  // For sale
  package_group_name?: string
  package_group_price?: Amount
  /** What it costs without the promotion. */
  package_group_fake_price?: Amount
  package_group_summary?: string
  package_detail?: PackagePart[] | null
  torve_list?: PackageWorkshop[] | null

  // Held
  package_name?: string
  package_code?: string
  motorcycle?: { vehicle_number?: string } | null
  expired_at?: string | null
  /** It can't be used yet. */
  is_disabled?: ServerFlag
  package_work_detail?: { work_description?: string }[] | null
  /** The workshops where it is good; everywhere when there are none. */
  torve?: PackageWorkshop[] | null

  // Used
  used_at?: string | null
  /** One of `voucherStatus`. */
  status?: number
}

/** Title and markup of what belongs to every package, by its key. */
export type PackageSettings = Partial<
  Record<'cara-penggunaan' | 'syarat-ketentuan', { title?: string; description?: string }>
>

export interface ContractServicePayment {
  qr?: string | null
  /** The wallet's own page. */
  url?: string | null
  price?: Amount
  expired_at?: string
  /** Seconds. */
  countdown?: number
}

/** A purchase and how it is paid. */
export interface PackagePurchase {
  transaction_id?: Id
  /** "qris" or "orvelpay". */
  type?: string
  payment?: ContractServicePayment | null
}

/** Where a package is good, and for which motorcycle. */
export interface PackagePlace {
  reference_id: Id | null
  regional_id: Id | null
  motorcycle_id: Id | null
}

/** A purchase that waits for its money. */
export interface ContractServicePendingPayment extends PackagePurchase {
  contract_service_group_name?: string
  /** What is bought. Only a backend that tells lets it be paid otherwise. */
  contract_service?: ContractServicePackage
  place?: PackagePlace
}

export interface PackagePaymentRequest extends PackagePlace {
  payment_method: string
  contract_service: ContractServicePackage | null
  torve_id: Id | null
  torve_code: string | null
}

export interface PackagePaymentMethods {
  payment_method?: BookingPaymentOption[]
}

/** One page about the diagnosis of the fuel injection. */
export interface VurSlide {
  title?: string
  description?: string
  /** An address, or the name of a picture. */
  image?: string
}
