import type { PickedPicture } from '@/device/storage/files.types'
import type { Amount } from '@/helpers/numbers'
import type { CreditApplicationFields, MotorOrderPayload } from './motorOrder'

type Id = number | string

// Applying for credit

/** An entry of the lists that the applicant chooses from. */
export interface CreditOption {
  id: Id
  code: Id
  name: string
}

export type CreditList = 'job_status' | 'marital_status' | 'education' | 'home_status'

export interface CreditScoreConfig {
  /** "upload": every photo of an ID card is read by the backend as soon as it is taken. */
  ocr_type?: string
  field_options?: Partial<Record<CreditList, CreditOption[]>>
  term_conditions_url?: string
  /** Shown while the financing company rates the applicant. */
  waiting_popup_img?: string
}

/** What the backend read on a photo of an ID card. */
export interface KtpOcrResult {
  ktp_nama?: string
  ktp_nik?: string
  /** "JAKARTA, 17-08-1990" */
  ktp_place_bday?: string
  /** "PEREMPUAN"; anything else is a man. */
  ktp_gender?: string
  ktp_address_full?: string
}

/** The photo of an ID card as the backend keeps it. It travels whole with the order. */
export interface KtpUpload {
  url: string
  ocr?: KtpOcrResult | null
}

export type IdCardPhoto = PickedPicture

export interface JorfNikCheckResult {
  /** An application for this ID number is on its way already. */
  existing_nik_progress?: boolean
  /** "YES": the financing company wants no business with this person. */
  isBadCustomer?: string
  /** The application may go on. */
  cdb?: boolean
}

/** What the ID card says of the applicant. */
export interface KtpPrefill {
  name: string
  nik: string
  address: string
  gender: 'm' | 'f' | ''
  place_of_birth: string
  /** "1990-08-17" */
  birth_date: string
  job_status: null
}

export interface CreditScoreFormValues extends CreditApplicationFields {
  name?: string
  handphone?: string
  acceptTerm?: boolean
}

/** What the person allowed to be kept of the last application. */
export type JorfSavedApplication = CreditScoreFormValues

/** The question for a rating. Ids are those of the region lists; a district here is a village. */
export interface PriorityPayload {
  no_ktp?: string
  full_name?: string
  birth_place?: string
  birth_date?: string
  gender?: string
  mobile_phone_1?: string
  mobile_phone_2: null
  address_line?: Id
  state_id?: Id
  city_id?: Id
  district_id?: Id
  sub_district_id?: Id
  zip_code?: Id
  sub_zip_code: null
  ktp_rt: null
  ktp_rw: null
  dom_address_line?: Id
  dom_state_id?: Id
  dom_city_id?: Id
  dom_district_id?: Id
  dom_sub_district_id?: Id
  dom_zip_code?: Id
  dom_sub_zip_code: null
  dom_rt: null
  dom_rw: null
  tenor?: Amount
  dp?: Amount
  tipe_motor?: Id
  motor_type_name?: string
  obj_price?: Amount
  leads_id: null
  timeout: null
}

/** The whole question, with what the applicant earns and which motorcycle it is about. */
export interface PriorityCheckRequest extends PriorityPayload {
  marital_status?: Id
  home_owner_ship?: Id
  occupation?: Id
  education?: Id
  mother_maiden_name?: string
  income?: string
  outcome?: string
  installment_price?: Amount
  otr?: Amount
  product_code?: string
  city_code?: string
  subdistrict_code?: Id
  village_code?: Id
  district_code?: Id
  dom_subdistrict_code?: Id
  dom_village_code?: Id
  dom_city_code?: Id
  dom_district_code?: Id
  installment_down_payment_price?: Amount
  installment_period?: Amount
}

/** Another down payment and tenor for the same motorcycle. */
export interface LoanRecommendation {
  name: string
  installment_down_payment_price: number
  formatted_installment_down_payment_price: string
  installment_price: number
  formatted_installment_price: string
  installment_period?: number
}

/** Another motorcycle, with what it would cost on credit. */
export interface ProductRecommendation {
  product_variant_id: Id
  variant_id: Id
  product_name: string
  product_otr_price: number
  formatted_product_otr_price: string
  motor_product?: { photo?: string } | null
  dp: number
  formatted_installment_down_payment_price: string
  installment: number
  formatted_installment_price: string
  installment_period?: number
}

export interface PreQualificationResult {
  leads_id: Id
  pqs_id: Id
  loanRecommendations?: LoanRecommendation[]
  productRecommendation?: ProductRecommendation[]
}

/** The financing company's word on an applicant: "gold", "platinum" or "diamond", in any letter case. */
export interface PreQualificationScore {
  score?: string | null
  leads_id?: Id
}

/** The order with the whole application in it. */
export type CreditOrder = MotorOrderPayload

// Paying the installments of a contract

/** One line of a bill: `key` tells what it is, the rest is for reading. */
export interface JorfDetailItem {
  key: string
  label: string
  value: string
}

/** The present bill of a contract. */
export interface JorfContractInquiry {
  inquiry_id: Id
  beneficiary_number: string
  type: string
  total_price: number
  minimum_payment: number
  grand_total: number
  service_charge: number
  additional_data?: JorfDetailItem[]
}

/** A contract number that the person has kept. */
export interface JorfSavedContract {
  no_kontrak: string
  kontrak_owner: string
  installment_pay_number: Amount
  installment_period: Amount
  due_date?: string
}

export interface JorfContractRecord {
  no_kontrak: string
  kontrak_owner: string
  kontrak_owner_phone?: string
  installment_type: string
  pay_service: 'OrvelPay'
  due_date: string
  installment_period?: string
  installment_pay: number
  min_installment_pay: number
  penalty_fee: number
  connect_when_pay: boolean
}

export interface JorfBillingRequest {
  inquiry_id: Id
  no_kontrak: string
  user_payment_amount: number
  min_payment: number
  total_price: number
  service_charge: number
  installment_number?: string
}
