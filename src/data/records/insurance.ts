import type { InsurancePurchaseType } from '@/helpers/enums'
import type { Amount } from '@/helpers/numbers'
import type { MotorRecord } from './motor'
import type { ServerFlag } from './profile/profile'

type Id = number | string

/** One more thing that an insurance can cover, for a yearly price of its own. */
export interface InsuranceAddOn {
  package_id: Id
  package_name: string
  package_price: number
  is_selected?: boolean
}

/** What the package lists say of an insurance. `price` is the premium that it starts at. */
export interface InsuranceListing {
  product_id: Id
  product_name: string
  description?: string
  product_image?: string
  price?: number | null
  /** What it pays at most, where that doesn't depend on the motorcycle. */
  cash_value?: number
  product_info?: { title: string; detail?: string[] }[]
  additional_package?: InsuranceAddOn[]
}

/** What an insurance costs and covers for one motorcycle. */
export interface MotorInsuranceTerms {
  price: number
  cash_value: number
  additional_package: InsuranceAddOn[]
}

/** An insurance on its way to be bought: `estimate_price` is the list's, `price` the motorcycle's own. */
export interface InsuranceProduct extends Partial<InsuranceListing> {
  insuranceType?: InsurancePurchaseType
  estimate_price?: number | null
  engine_number?: string
}

/** What a motorcycle is used for. */
export interface InsuranceUse {
  key: string
  name: string
  information: string
}

/** The purchase as it grows from page to page. */
export interface InsurancePackage {
  product_data: InsuranceProduct
  user_motorcycle_id?: Id
  motorData?: MotorRecord
  typeInsuranceSelected?: InsuranceUse
}

/** Who is insured. The life insurance asks for more than the motorcycle's. */
export interface InsuredPerson {
  customer_name: string
  born_date: string
  ktp_no: string
  phone_number: string
  email?: string
  referral_id?: string
  address: string
  province: string
  province_id: Id
  city: string
  city_id: Id
  subdistrict: string
  subdistrict_id: Id
  vehicle_color?: string
  gender_name?: string
  gender_code?: number
  body_weight?: string
  body_height?: string
}

export interface InsurancePurchaseOrder extends InsurancePackage, InsuredPerson {
  product_id: Id
  type: 'motor' | 'life'
  total_price: number
}

/** A purchase in progress: with the insurer, waiting for its payment, or paid. */
export interface InsurancePurchaseTransaction {
  id: Id
  customer_name?: string
  status?: string
  payment_status?: string | null
  user_motorcycle_id?: Id
  product_data?: InsuranceProduct | null
}

export interface InsuranceQrisPayment {
  qr?: string | null
  created_at?: string | null
  expired_at?: string
  price?: number
  /** Seconds left to pay. */
  countdown?: number
}

/** The codes of life and motorcycle insurance. */
export type InsuranceCode = 'pa' | 'mv'

/** An insurance that is held. */
export interface InsurancePolicy {
  id?: Id
  person_name: string
  price: number
  vehicle_number: string
  engine_number: string
  motor_type: string
  is_renewal: ServerFlag
  /** 2 renewed, 3 data sent, 4 data verified and to be paid; anything else: no renewal is going on. */
  renewal_status: number
  is_pending_payment?: ServerFlag
  /** What the renewal's page is opened with, once its data was verified. */
  info?: RenewalTarget | null
  has_claim_mv?: boolean
  has_claim_pa?: boolean
  insurance: {
    type?: InsuranceCode
    logo: string
    status: string
    polis_number: string
    value_of_coverage?: Amount
    expired: string
    /** These three are markup. */
    benefit: string
    tnc: string
    contact_number: string
    ktp?: string
    information?: string
  }
}

/** Names a renewal that the backend knows already. */
export interface RenewalTarget {
  engine_number?: string | null
  polis_number?: string | null
  type?: InsuranceCode | null
  app?: string | null
  type_epayment?: string | null
  user_motorcycle_insurance_renewal_id?: Id | null
  user_motorcycle_id?: Id | null
}

export interface RenewalContact {
  phone_number?: string
  available_hour?: string
  email?: string
}

export interface RenewalInfo {
  value_of_renewal?: Amount
  /** Markup. */
  information?: string
  /** Markup, or the ways to reach the insurer. */
  contact_number?: string | RenewalContact
  type?: InsuranceCode
}

export interface RenewalPayment {
  qr?: string | null
  expired_at?: string
  countdown?: number
  value_of_renewal?: Amount
  /** Set once it is paid. */
  payment_status?: string | null
}

/** What a renewal is asked for with; which fields travel depends on the road. */
export interface RenewalRequest {
  motorcycle_id?: Id
  engine_number: string
  type: InsuranceCode
  payment_type?: string
  polis_number?: string
  duration?: number
  name?: string
  address?: string
  phone_number?: string
  insurance_phone_number?: string
  province_id?: Id
  city_id?: Id
  subdistrict_id?: Id
  ktp_no?: string
  born_date?: string
  stnk_number?: string
  vehicle_number?: string
  kk_no?: string
}

export interface RenewalRegistration extends RenewalTarget {
  value_of_renewal?: Amount
  amount?: Amount
  /** The insurer's own page. */
  url?: string
}

/** An insurer that takes claims. */
export interface InsuranceClaimVendor {
  id: number
  /** "mv" takes those for motorcycles. */
  type: string
  /** What a claim covers. */
  note: string
  /** A text for people, shown as it comes. */
  estimated_coverage: string
}

export interface InsuranceBranch {
  id: number
  name: string
  address: string
}

/** What happened, to whom and to what. "-" stands for what nobody asked. */
export interface InsuranceClaimRequest {
  polis_number: string
  province_id: Id
  province: string
  city_id: Id
  city: string
  district_id: Id
  district: string
  location_name: string
  name: string
  address: string
  phone_number: string
  driver_name: string
  engine_number: string
  /** "YYYY-MM-DD HH:mm:ss" */
  incident_date: string | null
  incident_location: string
  ktp_number: string
  no_ktp: string
  stnk_number: string
  no_stnk: string
  sim_number: string
  no_sim: string
  kk_no: string
  no_kk: string
  ktp_image_url: null
  stnk_image_url: null
  sim_image_url: null
  insured_name: string
  insured_ktp_number: string
  insured_pob: string
  /** "YYYY-MM-DD" */
  insured_dob: string | null
  insured_address: string
  nopol: string
  name_of_heir: string
  address_of_heir: string
  email_of_heir: string
  phone_number_of_heir: string
  flag_pamv?: InsuranceCode
}

/** How to claim where the app has no form for it. */
export interface InsuranceClaimInfo {
  /** These two are markup. */
  how_to_claim?: string
  document_list?: string
  phone_number_help_center?: string
  email_help_center?: string
  available_hour_help_center?: string
}

export interface InsuranceClaimStatusRecord {
  insurance_type?: string
  claim_number?: string
  /** What is paid out. */
  nominal_claim?: Amount
  /** Holds "process", "approve", "reject" or "done". */
  status?: string
  status_note?: { title?: string; body?: string }
}
