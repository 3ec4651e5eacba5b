import type { Amount } from '@/helpers/numbers'
import type { EwalletList, HowToPay } from './payment'
import type { ServerFlag } from './profile/profile'

type Id = number | string

/** A kind of ticket. */
export interface EventTicketType {
  id: Id
  name?: string
  /** In Rupiah; none or 0: free. */
  price?: number | null
  facilities?: string[]
  total_remaining_ticket?: number | null
}

interface MotorColor {
  color_id?: Id
  photo_url?: string | null
}

/** A motorcycle that can be tried at an event. */
export interface EventTestRideMotorcycle {
  id: Id
  product_variant_id?: Id
  variant_id?: Id
  main_dealer_type?: string
  type?: string
  product_color?: MotorColor | MotorColor[] | null
  /** Ridden already: it can't be chosen again. */
  has_riding_test?: ServerFlag
  vtk_sku?: string
  md_sku_id?: Id
  regional_id?: Id
  otr_price?: number
  province_id?: Id
  province_name?: string
  city_id?: Id
  city_name?: string
}

/** An event. Lists carry what their cards show, details everything. Dates are "2025-06-14", times "09:00:00". */
export interface EventRecord {
  /** Of the event; on a registration, of the registration. */
  id?: Id
  /** The event, on a registration. */
  event_id?: Id
  /** The person's registration; 0 or none without one. */
  event_registration_id?: Id
  event_registered_id?: Id
  name?: string
  category?: string
  category_code?: string
  region?: Id
  regional_id?: Id
  type?: 'online' | 'offline'
  image?: string
  logo?: string
  promotor_name?: string
  dealer_name?: string
  start_date?: string
  end_date?: string
  start_time?: string
  end_time?: string
  /** "Sudah Selesai" once it is over. */
  event_status?: string
  location?: string
  latitude?: Amount
  longitude?: Amount
  /** Where those register who can't do so in the app. */
  link?: string
  is_register_on_app?: ServerFlag
  register_availability?: ServerFlag
  is_registered?: ServerFlag
  is_qr_btn_active?: ServerFlag
  is_paid_event?: ServerFlag
  is_riding_test?: ServerFlag
  is_checkin?: ServerFlag
  entry_qr?: string
  /** One ticket a person. */
  is_single_purchase?: ServerFlag
  visitors?: { available?: number | null }
  tickets?: EventTicketType[]
  /** Codes of the motorcycles that can be tried. */
  riding_test_motorcycle?: Id[]
  riding_test_motorcycle_selected?: EventTestRideMotorcycle[]
  /** On a registration, the confirmed test ride; on the event of an order, the codes of what can be tried. */
  riding_test_data?: unknown[] | null
  reward?: { description?: string }
  description?: string
  important_information?: string
  ticket_redeem_information?: string
  term_condition?: string
  img_passanger_seat?: string
}

/** One ticket of an order. */
export interface VisitorTicket {
  title: string
  data: {
    name?: string
    phone_number?: string
    email?: string
    /** Shown at the entrance; empty until the order is paid. */
    qrcode?: string
  }
}

export interface OrderedTicket {
  name?: string
  price?: number
  amount?: number
  total_price?: number
}

export interface EventTransaction {
  transaction_id?: Id
  /** The question for the money names it, where the payment's answer has. */
  type?: string
  status?: string
  method?: string
  payment_method?: string
  qr_code?: string
  expired_at?: string
  /** The wallet's page. */
  orvelpay_url?: string
  is_paid_event?: ServerFlag
}

/** Somebody's tickets. Rows of a list hold ticket, visitors and payment inside `event`. */
export interface EventOrderRecord {
  id?: Id
  order_id?: Id
  event_id?: Id
  /** "verification": an e-mail address has to be proven first. */
  order_status?: string
  payment_status?: string
  type?: 'online' | 'offline'
  event?: EventRecord & { ticket?: OrderedTicket; visitor?: VisitorTicket[]; transactions?: EventTransaction }
  ticket?: OrderedTicket
  visitor?: VisitorTicket[]
  riding_test?: { is_participating?: ServerFlag; motorcycles?: EventTestRideMotorcycle[] }
  transactions?: EventTransaction
}

export type EventOrderMode = 'new' | 'pending' | 'failed' | 'history'

/** Tickets that are kept for a while. */
export interface EventPlacedOrder {
  order_id?: Id
  is_paid_event?: ServerFlag
  ticket: OrderedTicket & { id: Id; price: number; amount: number }
  visitors: { visitor_id?: Id }[]
}

/** A visitor as the backend takes them; of a child it wants no more than name and date of birth. */
export interface EventVisitorBody {
  visitor_id?: Id
  name: string
  dob: string
  is_child: 0 | 1
  phone_number?: string
  email?: string
  id_number?: string
}

/** A test ride as it is booked after the check-in. */
export interface EventTestRideBody {
  event_registration_id?: Id
  regional_id?: Id
  city_id?: Id
  subdistrict_id?: Id
  name: string
  handphone: string
  riding_test: {
    /** No workshop: it takes place at the event. */
    torve_id: null
    book_date: string
    /** "10:00-21:00" */
    shift: string
  }
}

/** A registration without a purchase: the event's own fields, and who comes. */
export interface EventRegistrationBody
  extends Omit<EventRecord, 'id' | 'name' | 'riding_test_motorcycle' | 'riding_test_motorcycle_selected'> {
  event_name?: string
  name?: string
  email?: string
  phone_number?: string
  domicile?: string
  riding_test_motorcycle?: EventTestRideMotorcycle[]
}

/** Who registered on a partner's page, and for what. */
export interface PartnerRegistration
  extends Pick<EventRecord, 'start_date' | 'end_date' | 'start_time' | 'end_time' | 'location'> {
  event_name?: string
  name?: string
  phone_number?: string
  email?: string
  domicile?: string
}

export interface EventPaymentMethod {
  id: Id
  code: string
  name?: string
  title?: string
  promo?: string
}

export interface EventPaymentOptions {
  order_id?: Id
  ticket?: { price?: { ticket_price?: number; amount?: number; total_price?: number } }
  payment_method?: EventPaymentMethod[]
}

/** The payment that is being made. */
export interface EventPaymentRecord {
  transaction_id?: Id
  type?: string
  payment?: {
    price?: Amount
    qr?: string
    expired_at?: string
    url?: string
    type?: string
    status?: { text?: string }
    /** Seconds that were left when this was written. */
    countdown?: number
  }
  /** Added on the device. */
  event_date?: string
  event_time?: string
  howToPay?: HowToPay
  eWallet?: EwalletList
}

export interface EventFilterOption {
  label: string
  value: string
}

/** What the lists can be filtered and sorted by. */
export interface EventFilterOptions {
  sort?: EventFilterOption[]
  category?: EventFilterOption[]
  event?: EventFilterOption[]
  ticket?: EventFilterOption[]
}
