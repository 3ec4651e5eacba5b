import type { TrackingH3Status } from '@/helpers/enums'
import type { Amount } from '@/helpers/numbers'
import type { ServerFlag } from './profile/profile'
import type { OrderedRidingTest } from './ridingTest'
import type { OrderPayment } from './shop'
import type { TradeInRecord } from './tradein'

type Id = number | string

/** How far a line of a parts order has come, with what happened on the way. */
export interface PartsTracking {
  current_status?: TrackingH3Status
  tracking_update?: unknown[]
}

/** One line of a parts order. Only those with a part number are tracked; the fields below it are theirs. */
export interface CatalogOrderLine {
  product_name?: string
  product_type?: string
  qty?: Amount
  price?: Amount
  subtotal_price?: Amount
  notes?: string
  part_number?: string
  /** Without it, the order's counts. */
  order_id?: string
  transaction_status_name?: string
  status_notes?: string
  invoice_number?: string
  invoice_url?: string
  order_type?: string
  po_number?: string
  delivery_number?: string
  delivery_vendor?: string
  tracking?: PartsTracking | null
}

/** What the buyer wrote; its text is in the first of these that is there. */
export interface OrderNote {
  buyer_note?: string
  note?: string
  notes?: string
  noted?: string
}

/** The dealer that an order is about. */
export interface OrderDealer {
  id?: Id
  name?: string
  address?: string
  sms?: string
  phone_number?: string
  whatsapp_number?: string
  latitude?: number
  longitude?: number
}

/** An order of a motorcycle, of parts and apparel, or the trade-in of an old motorcycle. */
export interface CatalogOrderRecord {
  id: Id
  /** The transaction's number. */
  order_id?: string
  /** "motorcycle", "catalogue" or "tradein". */
  transaction_type: string
  /** Added by the page that opens the order: "H1", "H3" or "motorcycle". */
  type?: string
  /** An `OrderStatusCode`, as a number or in digits; words in the full record of a motorcycle order. */
  transaction_status: number | string
  transaction_status_name?: string
  /** 0 as long as it can be rated, or asked about. */
  is_rating?: number | null
  is_survey?: number | null
  created_at?: string
  workshop?: OrderDealer | null
  /** As long as the parts are still to be paid. */
  payment?: OrderPayment | null

  // A motorcycle
  product?: { image?: string; name?: string; color?: string; price?: Amount }
  product_name?: string
  qty?: Amount
  /** A picture's address or its name in the picture list. */
  image?: string
  color_name?: string
  color_hex_1?: string
  color_hex_2?: string
  tracking_status?: string
  /** "TUNAI", or "cash" with a test ride; anything else is a credit. */
  buying_method?: string
  dp_amount?: Amount
  credit_month?: Amount
  credit_status?: string
  spk_number?: string
  spk_url?: string
  invoice_number?: string
  invoice_url?: string
  estimated_time_arrival?: string
  bundling?: { resolved_image?: string; resolved_name?: string }[] | null
  flash_sale_bundling?: { id: Id; resolved_image?: string }[] | null
  tradein?: TradeInRecord | null
  riding_test?: OrderedRidingTest | null
  grade?: string
  user?: { name?: string; phone_number?: string }
  address?: string
  note?: OrderNote | null
  notes?: OrderNote | null
  noted?: OrderNote | null
  /** Something that comes with it; its detail is markup. */
  inventory?: { item_name?: string; detail?: string } | null
  /** All motorcycles of the same purchase. */
  orders?: TrackedMotor[] | null

  // Parts and apparel
  transaction_items?: CatalogOrderLine[] | null
  total_price?: Amount
  sales_order_number?: string
  /** Its number in the dealer's own system. */
  dms_order_number?: string
  phone_number?: string
  /** The kind of goods, on a record without lines. */
  product_type?: string
}

/** What the page of a motorcycle order adds to the list's record. */
export type MotorOrderDetail = Partial<CatalogOrderRecord>

/** A motorcycle of a purchase as the dealer's records know it. */
export interface TrackedMotor {
  motor_detail: {
    motor_type?: string
    qty?: Amount
    image?: string
    color?: { name?: string; hex_1?: string; hex_2?: string }
    order_status?: string
    transaction_status_name?: string
    transaction_type?: string
    estimated_delivery_date?: string
    [field: string]: unknown
  }
  [field: string]: unknown
}

/** A purchase of motorcycles, found by its order letter (SPK). One without `orders` is about a single motorcycle. */
export interface MotorPurchase {
  id?: Id
  spk_number?: string
  orders?: TrackedMotor[] | null
  motor_type?: string
  qty?: Amount
  estimated_delivery_date?: string
  transaction_status_name?: string
  assembly_year?: Amount
}

/** A part of a hotline order, with how far it has come in percent. */
export interface HotlinePartLine {
  sparepartCode?: string
  sparepartName?: string
  qty?: Amount
  prosen?: Amount
  estimationDateArrival?: string
  note?: string
}

/** Parts that a dealer has ordered for a customer. */
export interface HotlineOrderRecord {
  id?: Id
  orderNumber?: string
  engineNumber?: string
  sales_order_number?: string
  salesOrderNumber?: string
  dealer?: { dealerName?: string; dealerAddress?: string } | null
  sparepart?: HotlinePartLine[] | null
}

/** What the tracking search hands over. */
export type TrackingResult =
  { type: 'trackingMotor'; data: MotorPurchase[] } | { type: 'trackingHo'; data: HotlineOrderRecord[] }

/** A service booking that waits for money. */
export interface PendingBookingPayment {
  booking_number?: string
  type?: 'dp' | 'final' | (string & {})
  /** "Pending" while nothing has been paid. */
  status?: string
  /** Absent until a method was chosen. */
  payment_type?: string | null
  title?: string
  description?: string
}

/** One payment of a credit contract's installment. */
export interface JorfInstallmentPayment {
  id: Id
  created_at?: string
  /** "PAID", "FAILED"; anything else is awaited. */
  payment_status?: string
  no_kontrak?: string
  installment_period?: Amount
  total_installment?: Amount
  installment_paid?: Amount
  trx_refno?: string
  /** A record as text. */
  raw_response?: string
}

/** One service in a motorcycle's history. */
export interface MotorServiceHistoryEntry {
  id?: Id
  booking_id?: Id
  /** 3 finished, -2 cancelled. */
  status?: { status_type?: number; status_name?: string } | null
  date?: string
  torve_name?: string
  mileage?: Amount
  mechanic_name?: string
  service?: string[] | null
  sparepart?: string[] | null
  total_price?: Amount
  invoice_url?: string | null
  invoice_number?: string | null
  /** Off as long as its survey can be answered. */
  is_survey?: ServerFlag
  /** The same things, by the names that complaints have for them. */
  service_date?: { date?: string }
  service_place?: string
  service_jobs?: string[]
  service_parts?: string[]
}

/** A motorcycle and its services. */
export interface MotorServiceHistory {
  histories?: MotorServiceHistoryEntry[]
  vehicle_number?: string
  engine_number?: string
}
