import type { Amount } from '@/helpers/numbers'
import type { HotlineOrderRecord, MotorPurchase, OrderDealer, TrackedMotor } from './orders'

type Id = number | string

/** What comes with the purchase of a motorcycle, and where to ask for it. */
export interface DirectGift {
  gift?: string
  /** When it can be picked up. */
  period?: string
  salesman?: { name?: string; phone?: string } | null
  /** Given out once the gift is there. */
  redemption_code?: string
}

/** The motorcycle as it stands in its buyer's account; without an id it isn't registered yet. */
export interface DeliveredMotor {
  engine_number?: string
  user_motorcycle_id?: Id | null
}

/** One step of an order on its way. */
export interface TrackerEntry {
  is_show?: unknown
  /** Stands under the step's icon. */
  title?: string
  status?: string
  /** The label of the step's button with what it needs; for gifts, all of them. */
  params?: { title?: string; value?: string | number | DeliveredMotor | null } | DirectGift[] | null
}

interface DeliveryPosition {
  latitude?: Amount
  longitude?: Amount
  consumer_latitude?: Amount
  consumer_longitude?: Amount
  is_near?: boolean
  /** Between which hours it arrives. */
  estimated_time_arrived?: string
}

interface OrderedUnit {
  image?: string
  motor_type?: string
  engine_number?: string
  estimated_delivery_date?: string
  order_status?: string
  color?: { name?: string; [shade: string]: string | undefined } | null
}

/** A new motorcycle on its way. Whoever hands it to a page has lifted the fields of `motor_detail` to its top. */
export interface TrackingOrderRecord extends OrderedUnit {
  id?: Id
  no_spk?: string
  motor_detail?: OrderedUnit | null
  /** Some backends spell it so. */
  motor_detal?: OrderedUnit | null
  is_PDI_checked?: unknown
  product?: { name?: string } | null
  year?: Amount
  assembly_year?: Amount
  /** Whose name the registration paper bears. */
  stnk_name?: string
  estimated_time_arrival?: string
  billing_status_detail?: string[] | null
  /** By the name of the step, in their order. Older records hold lists of texts. */
  tracker?: Record<string, string[] | TrackerEntry | null> | null
  /** 1 when the position of the delivery may be shown. */
  enable_tracking?: number
  delivery_tracking?: DeliveryPosition | null
  stnk_bpkb_status?: { title?: string; subtitle?: string }
}

/** A purchase of motorcycles as the search finds it, with the steps of its first one. */
export interface OfflineOrderRecord extends MotorPurchase {
  no_spk?: string
  engine_number?: string
  tracker?: TrackingOrderRecord['tracker']
  spk_url?: string
  order_name?: string
  order_date?: string
  credit_status?: string
  billing_status_detail?: string[] | null
  dealer_information?: OrderDealer | null
  orders?: (TrackedMotor & Partial<TrackingOrderRecord>)[] | null
}

export interface HotlinePurchase extends HotlineOrderRecord {
  billing_status_detail?: string[] | null
  dealer_information?: OrderDealer | null
}

/** How many motorcycles of a kind were ordered from the factory. */
export interface IndentOrderItem {
  motor_type?: string
  qty?: Amount
  status?: { on_process?: number; done?: number } | null
}

interface DocumentStatus {
  /** 0 while it is in process. */
  status_code?: number
  status_text?: string
}

export interface DocumentStatusRecord {
  motor_type?: string
  stnk?: DocumentStatus | null
  bpkb?: DocumentStatus | null
}
