import type { Amount } from '@/helpers/numbers'
import type { ServerFlag } from './profile'

type Id = number | string

/** One line of a parts order. */
export interface CatalogOrderItem {
  product_name?: string
  qty?: Amount
  product_type?: string
  part_number?: string
  notes?: string
}

/** An order of a motorcycle, of parts and apparel, or the trade-in of an old motorcycle. */
export interface CatalogOrderRecord {
  id: Id
  /** The transaction's number. */
  order_id?: string
  /** "motorcycle", "catalogue" or "tradein". */
  transaction_type: string
  /** 4 finished, 5 cancelled, anything else is under way. */
  transaction_status: number
  transaction_status_name?: string
  /** 0 as long as it can be rated, or asked about. */
  is_rating?: number | null
  is_survey?: number | null
  spk_number?: string
  sales_order_number?: string
  created_at?: string
  product_name?: string
  product_type?: string
  qty?: Amount
  /** A picture's address or its name in the picture list. */
  image?: string
  color_name?: string
  color_hex_1?: string
  color_hex_2?: string
  buying_method?: string
  estimated_time_arrival?: string
  riding_test?: object | null
  tradein?: object | null
  flash_sale_bundling?: { id: Id; resolved_image?: string }[] | null
  workshop?: { name?: string } | null
  grade?: string
  transaction_items?: CatalogOrderItem[] | null
}

/** What the page of a motorcycle order adds to the list's record. */
export interface MotorOrderDetail extends Partial<CatalogOrderRecord> {
  product?: { name?: string; color?: string; image?: string }
}

/** A motorcycle of a purchase as the dealer's records know it. */
export interface TrackedMotor {
  motor_detail: {
    motor_type?: string
    qty?: Amount
    image?: string
    color?: { name?: string }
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
}

/** Parts that a dealer has ordered for a customer. */
export interface HotlineOrderRecord {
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
  icon_name?: string
  ok_button?: string
  button_text?: string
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
  is_survey?: ServerFlag
}

/** A motorcycle and its services. */
export interface MotorServiceHistory {
  histories?: MotorServiceHistoryEntry[]
  vehicle_number?: string
  engine_number?: string
  motorcycle_unit?: string
  motorcycle_series?: string
}
