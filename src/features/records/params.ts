import type { NavTarget } from '@/data/navigationHelpers'
import type { OilScanRecord } from '@/data/records/labels'
import type { MotorRecord } from '@/data/records/motor'
import type { Failure } from '@/data/records/reply'

export type ServiceHistoryParams =
  | {
      motorData?: MotorRecord
      /** An engine number, in the place of the motorcycle. */
      id?: string
      /** The screen that opened this one. */
      from?: string
    }
  | undefined

export type InvoiceParams = { invoiceUrl?: string; title?: string; invoiceNo?: string | null } | undefined

/** 0: asked of this person. 1: asked by this person. */
export type TransferParams = { tabIndex?: number | string } | undefined

export type TransferCanceledParams =
  | {
      title?: unknown
      description?: unknown
      imgName?: string
      isImageLarge?: boolean
      buttonName?: string
      nextNavigation?: NavTarget
    }
  | undefined

export type LabelCameraParams =
  | { isClaimed?: boolean; branch_code?: string | null; booking_number?: string | null; onSuccessScan?: () => void }
  | undefined

export type LabelDetailParams =
  { data?: OilScanRecord; isClaim?: boolean; from?: string; onPressFinishButton?: () => void } | undefined

export type LabelPointParams = { point?: number; description?: string } | undefined
export type LabelFailedParams = { errorData?: Failure } | undefined
export type LabelMaximumParams = { attemp?: number; isClaimed?: boolean } | undefined
export type LabelPageParams = { data?: string; isClaim?: boolean } | undefined
