import type { Amount } from '@/helpers/numbers'
import type { KpbCoupon } from './coupon'
import type { ServerFlag } from './profile/profile'
import type { VoucherRecord } from './voucher'

type Id = number | string

// Where and when

/** At a workshop, or at the person's home. Requests carry `value` or `code`. */
export interface LocationType {
  id: 'workshop' | 'home'
  name: string
  value: 'bengkel' | 'rumah'
  code: 0 | 1
}

/** One time of a workshop's day. */
export interface TimeSlot {
  id: Id
  /** "09:00". */
  time: string
  /** The service bay. */
  pit_id?: Id | null
  /** Percent. */
  discount?: number
  is_available?: ServerFlag
  /** How many have booked it, and how many can. */
  booking?: { slot_count: number; slot_max: number } | null
  /** Keeps a cell of the grid empty. */
  hide?: boolean
}

/** `date` is "2026-03-31". A booking that is being moved holds its present time as a text. */
export interface BookingSchedule {
  date?: string | null
  time?: Partial<TimeSlot> | string | null
}

/** Where a service at home takes place. */
export interface HomeService {
  address?: string | null
  /** What the person calls it: "Rumah". */
  label?: string
  note?: string
  latitude?: Amount
  longitude?: Amount
  /** The address in one line, with its label and note. */
  addressDetail?: string | null
}

// What is done

/** One service that a workshop does. */
export interface ServiceItem {
  id: Id
  name?: string | null
  /** The regular list's name for it, which counts before `name`. */
  service_name?: string | null
  description?: string | null
  is_recommendation?: ServerFlag
  on_sale?: ServerFlag
  /** What it includes: `detail_work` in the regular list, `detail` in the other one. */
  detail_work?: { name: string }[] | null
  detail?: { service_name_detail: string }[] | null
  spareparts?: { sparepart_number?: string; sparepart_name: string }[] | null
  total_price?: number
  total_price_min?: number
  total_price_max?: number
  service?: { group_id?: Id | null } | null
  /** Chosen as part of a package, and of which one. */
  is_package?: boolean
  package_meta?: PackageMeta | null
}

/** An entry of the regular list: a package, or a single service (the first of `service`). */
export interface RecommendationEntry {
  id?: Id
  name?: string
  description?: string | null
  is_package?: ServerFlag
  service?: ServiceItem[] | null
}
export type PackageMeta = Omit<RecommendationEntry, 'service'>

// From the estimate to the booking

export interface DownPaymentOffer {
  pop_up?: {
    title?: string
    content?: string
    button?: { yes?: { text?: string }; no?: { text?: string } }
  }
}

/** What the booking would cost. */
export interface BookingEstimate {
  /** Prices are ranges. */
  toggle_minmax?: ServerFlag
  service_price?: number
  sparepart_price?: number
  total_price?: number
  discount?: number
  total_min_price?: number
  total_max_price?: number
  service_min_price?: number
  service_max_price?: number
  home_service_price?: number
  is_service_default?: ServerFlag
  service_default_msg?: string
  visit_fee?: number
  /** Filled when a down payment can be made. */
  dp_is_available_data?: DownPaymentOffer | null
}

/** The services as a booking is made with them. */
export interface SelectedService extends ServiceItem {
  service_group_id: Id | null
  service_group_name: string | null
  service_id: Id | null
}

/** What the estimate and the creation of a booking send. */
export interface BookingCreateRequest {
  contract_service_package_id?: Id | null
  is_vur: 0 | 1
  kpb: KpbCoupon | null
  voucher?: VoucherRecord[] | VoucherRecord
  dp_payment: boolean
  motor_id: Id | null
  mileage: number | string | null
  torveLocation: Id | null
  /** "20260331". */
  bookingDate: string
  bookingTime: string | null
  pit_id: Id | null
  discount: number
  bookingType: string
  serviceCategory: 'Regular'
  AdditionalIssue: string
  serviceTypeId: null
  serviceSelection: { general: SelectedService[]; other: SelectedService[] }
  is_remind: 0 | 1
  is_remind_next_service: 0 | 1
  is_integration_ewallet: true
  email: string
  calendar_event_id: Id | null
  destination: { latitude: Amount; longitude: Amount; additionalInfo: string | null }
  vehicle_number: string
  is_warranty_claim?: 1
}

/** A payment by QRIS, and whatever else is known of a booking's payment. */
export interface BookingPaymentInfo {
  /** "dp" for the down payment, anything else for the final bill. */
  type?: string
  /** "Pending" while the backend waits for the money, "Settlement" once it is there. */
  status?: string
  /** The QRIS code to draw. */
  qr?: string | null
  /** Seconds left when the answer was made. */
  countdown?: number
  expired_at?: string
  price?: Amount
  amount?: Amount
  /** The wallet's payment page. */
  url?: string
  /** Kirava points that pay a part of it, as long as the money is waited for. */
  point?: number
  /** The app's own: what the booking's bill said before there was this code. Points may lie between the two. */
  billed?: Amount
}

// The booking itself

export interface PriceLine {
  text?: string
  title?: string
  value?: Amount
  /** It lowers the price. */
  min?: ServerFlag
  /** The total. */
  is_final?: ServerFlag
  /** `value` is a percentage. */
  is_percentage?: ServerFlag
}
export interface PriceGroup {
  title?: string
  data?: PriceLine[]
}

export interface KiravaOffer {
  title?: string
  description?: string
  button_text?: string
  icon_name?: string
}

interface Work {
  service?: string[]
  sparepart?: string[]
}

/** A service booking after it was made, at a workshop or at home, or a visit without one ("walk-in"). */
export interface BookingRecord {
  id?: Id
  booking_id?: Id
  booking_number?: string
  /** What the workshop checks in with. */
  booking_code?: string | null
  /** A `BookingStatus` value. */
  status?: number
  /** "bengkel", "rumah", "walk-in"; "Darurat" for a roadside service. */
  bookingType?: string
  new_booking_flow?: ServerFlag
  additional_info?: string | null
  /** How it is being paid, once that was chosen. */
  payment_type?: string | null
  /** 0 when the service costs too little for an applied voucher. */
  msv_fullfilled?: Amount
  voucher?: VoucherRecord[] | null
  kpb?: Partial<KpbCoupon> | null
  vehicle?: {
    id?: Id
    image?: string
    motor_unit_id?: Id
    motor_type_id?: Id
    engine_number?: string
    vehicle_number?: string
    motorcycle_type?: string
    mileage?: Amount
  } | null
  booking_detail?: {
    torve?: string
    torve_id?: Id
    workshop_id?: Id
    regional_id?: Id
    address?: string
    /** "2026-03-31". */
    date_book?: string
    /** Begins with the hour and minute. */
    time_slot?: string
    service_type?: string
    additional_issue?: string | null
    phone_number?: string
    sms?: string
    email?: string
    whatsapp_number?: string
    latitude?: Amount
    longitude?: Amount
    work_list?: { regular?: Work; other?: Work; additional?: Work } | null
  } | null
  /** Where a service at home takes place. */
  destination_detail?: { destination?: string; destination_detail?: string } | null
  contract_service_package?: { contract_service_package_name?: string } | null
  prices?: PriceGroup[] | null
  price?: Amount
  real_price?: Amount
  visit_fee?: Amount
  mechanic?: {
    name?: string
    note?: string
    next_service_date?: string
    next_service_recommendation?: string
    next_part_recommendation?: string
    /** Roadside services only. */
    mechanic_name?: string
    photo?: string
    phone_number?: string
  } | null
  payment?: BookingPaymentInfo | null
  payment_booking?: Amount
  is_integration_ewallet?: ServerFlag
  payment_is_available?: ServerFlag
  is_pending_payment?: ServerFlag

  is_avail_reschedule?: ServerFlag
  /** 1: no button for it. */
  disable_reschedule?: number
  /** Ask before moving it, with the texts of `reschedule`. */
  show_reschedule?: ServerFlag
  reschedule?: {
    title?: string
    description?: string
    icon_name?: string
    button_no?: string
    button_yes?: string
  } | null
  msg_error_schedule_title?: string
  msg_error_schedule_description?: string
  msg_error_schedule_icon?: string
  msg_error_schedule_button_text?: string
  cancel_message?: string | null
  /** The entry in the phone's calendar. */
  calendar_event_id?: Id | null

  kpb_data?: Partial<KpbCoupon> | null
  /** Parts whose labels are scanned. */
  sparepart?: string[] | null
  /** Serial numbers, of an electric motorcycle. */
  batteries?: string[] | null
  invoice_number?: string | null
  /** What is offered to whoever pays the bill by phone; on a rated service, the points that it brought. */
  kirava?: KiravaOffer | Amount
  /** Points may pay a part of the bill, up to this many. */
  user_kirava?: { max_redeem?: number } | null
  /** What the backend said of the points that were entered last, and whether it takes them: 0 if not. */
  message_kirava?: string | null
  status_kirava?: Amount

  is_rating?: ServerFlag
  is_has_rating?: ServerFlag
  isRated?: ServerFlag
  /** A voucher that was earned with a free service. */
  voucher_kpb_reward?: { title?: string; subtitle?: string } | null
  trx_status_text?: string
}

/** What a roadside service has instead of a booking's fields. */
export interface EmergencyRecord {
  service_number?: string
  /** "--" while a mechanic is being looked for, then 0 to 4. */
  service_status?: number | string
  book_date?: string
  time_slot?: string
  vehicle_number?: string
  motorcycle_type?: string
  address?: string
  notes?: string
  mechanic_vehicle_number?: string
  estimated_in_minutes?: Amount
  emergency_service_item?: { item_name?: string } | null
  emergency_service_item_notes?: string | null
}

/** How far a service has come: `service_process` goes from 0 to 4. */
export interface BookingProcess {
  service_process?: number | string | null
  estimated_time?: string
  estimated_finish_time?: string
}

/** What the workshop answers to a check-in. */
export interface CheckInRecord {
  kpb?: { type?: string; is_available?: ServerFlag; torve_vtk_code?: string } | null
  [field: string]: unknown
}

/** One way of paying a booking. */
export interface BookingPaymentOption {
  /** "orvelpay", "qris" or "cashier". */
  code: string
  title: string
  is_active: ServerFlag
  promo?: string | null
  fees_detail?: { description: string; value: Amount }[] | null
  value?: Amount
}

/** The workshop asks to move or to cancel a booking. */
export interface ScheduleRequestRecord {
  title?: string
  /** Markup. */
  message?: string
  is_expired?: ServerFlag
  content?: { title?: string; book_date_time?: string } | null
  additional_info?: string | null
  /** The answers that the person can give. */
  button?: { text: string; value: number | string }[] | null
  /** 0 while it waits for the person's answer. */
  status?: number | string
}
