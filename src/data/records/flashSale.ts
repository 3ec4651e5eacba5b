import type { ServerFlag } from './profile/profile'

type Id = number | string

/** A kind of things on sale. */
export interface FlashSaleCategory {
  id: Id
  name: string
  /** "voucher" for deals; any other one is a category of the parts shop. */
  name_id: string
}

/** One flash sale of the day. */
export interface FlashSaleRecord {
  flashsale_id: Id
  /** The clock time at which it starts. */
  time: string
  message: string
  /** Seconds until it starts or ends, counted from the answer's arrival. */
  countdown: number
  /** -1: still to come. */
  status: number
  category: FlashSaleCategory[]
}

/** Something on sale: a deal for points, or a product of the parts shop for Rupiah. */
export interface FlashSaleItemRecord {
  flash_sale_item_id: Id
  /** The deal's or the product's. */
  item_id: Id
  type: string
  name: string
  image: string
  value: Id
  original_value: Id
  /** What can be seen of `value` before the sale starts. */
  masking_value: string
  /** Per cent. */
  discount: number
  sold: number
  stock: number
  /** The person has asked to be reminded. */
  is_remember: ServerFlag
  expired_date?: string
}

/** What the home page shows of the sale that runs, or of the next one. */
export interface FlashSaleHighlight {
  countdown: number
  is_ongoing: boolean
  is_flash_sale_regional: ServerFlag
  user_region: string
  item: (FlashSaleItemRecord & { flash_sale_id: Id; category: FlashSaleCategory })[]
}
