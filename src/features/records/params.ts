import type { OilScanRecord } from '@/data/records/labels'
import type { MotorRecord } from '@/data/records/motor'
import type { TrackingResult } from '@/data/records/orders'
import type { Failure } from '@/data/records/reply'
import type { HotlinePurchase, OfflineOrderRecord, TrackingOrderRecord } from '@/data/records/tracking'
import type { TransferMotorRecord } from '@/data/records/transfer'
import type { PickedPicture } from '@/device/storage/files'

export type ServiceHistoryParams =
  | {
      motorData?: MotorRecord | null
      /** An engine number, in the place of the motorcycle. */
      id?: string
      /** The screen that opened this one. */
      from?: string
    }
  | undefined

export type InvoiceParams = { invoiceUrl?: string; title?: string; invoiceNo?: string | null } | undefined

/** The motorcycle that its owner is asked for. */
export type TransferRequestParams = { motor?: TransferMotorRecord; cameraObj?: PickedPicture } | undefined

/** 0: asked of this person. 1: asked by this person. */
export type TransferParams = { tabIndex?: number | string } | undefined

export type LabelCameraParams =
  | { isClaimed?: boolean; branch_code?: string | null; booking_number?: string | null; onSuccessScan?: () => void }
  | undefined

export type LabelDetailParams =
  { data?: OilScanRecord; isClaim?: boolean; from?: string; onPressFinishButton?: () => void } | undefined

export type LabelPointParams = { point?: number; description?: string } | undefined
/** `part` is the one of a service whose label was to be read. */
export type LabelFailedParams = { errorData?: Failure; part?: string | null } | undefined
export type LabelMaximumParams = { attemp?: number; isClaimed?: boolean; part?: string | null } | undefined
export type LabelPageParams = { data?: string; isClaim?: boolean } | undefined

/** After a registration, the order's own fields stand among the parameters. */
export type TrackedOrderParams =
  | (TrackingOrderRecord & {
      data?: TrackingOrderRecord
      /** Promotions stand under the order. */
      banner?: boolean
      trackingType?: 'online' | 'offline'
      /** Opens with the code of the registration paper. */
      showStnkCode?: boolean
    })
  | undefined
export type TrackedOrdersParams = { data?: TrackingOrderRecord[] } | undefined

export type DeliveryMapParams =
  | {
      latitude?: number | string | null
      longitude?: number | string | null
      consumer_latitude?: number | string | null
      consumer_longitude?: number | string | null
      is_near?: boolean
      status?: string
      /** The day and the hours in which it arrives, as they are shown. */
      EDA?: string
      ETA?: string
    }
  | undefined

/** A purchase of motorcycles, or one of parts. */
export type FoundOrderParams =
  | {
      orderData?: OfflineOrderRecord
      data?: HotlinePurchase
      banner?: boolean
      bannerType?: 'H1' | 'H3'
      trackingType?: 'offline'
      /** Opened by a message. */
      inbox?: boolean
    }
  | undefined
/** Whoever gives a callback lists what was found itself. */
export type TrackingSearchParams = { customCallback?: (result: TrackingResult) => void } | undefined
