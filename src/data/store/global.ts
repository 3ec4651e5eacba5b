import type { BookingRecord } from '@/data/records/booking'
import type { RemoteConfig } from '@/data/records/config'
import type { KpbCoupon } from '@/data/records/coupon'
import type { MotorRecord } from '@/data/records/motor'
import { type FlowBag, slice } from './define'

export const TYPE = {
  GLOBAL: 'TYPE_RODANA_GLOBAL',
  GLOBAL_OBJECT: 'TYPE_RODANA_GLOBAL_OBJECT',
  RESET: 'TYPE_RODANA_GLOBAL_RESET',
} as const

// biome-ignore lint/suspicious/noExplicitAny: pictures of a gallery, as their page gives them
type Gallery = { visible: boolean; content?: any; title?: string | null; currentIndex?: number | string }

/** The free-service coupons of the motorcycle that is looked at. */
interface CouponContext {
  motorIsBooking?: boolean
  /** The one whose redemption is shown. */
  selected?: KpbCoupon
  booking?: BookingRecord | null
  motor?: Partial<MotorRecord> | null
}

export interface GlobalState {
  history: null
  remoteConfig: RemoteConfig | null
  motorYearStart?: number
  /** The optional update was declined in this run. */
  isCancelUpdate: boolean
  modalGallery: Gallery
  modalImages: Gallery
  loggerEnabled: boolean
  isShowLogger: boolean
  /** A push message that was opened before any screen could show it. */
  missingNotification?: { data?: FlowBag; type?: string } | null
  gameUrl?: FlowBag
  kpb?: CouponContext
  kpbSelect?: FlowBag
  kpbData?: FlowBag | null
  kpbFrom?: string
}

export const initialGlobal: GlobalState = {
  history: null,
  remoteConfig: null,
  isCancelUpdate: false,
  modalGallery: { visible: false, content: null, title: null },
  modalImages: { visible: false, content: null, title: null },
  loggerEnabled: false,
  isShowLogger: false,
}

export const globalReducer = slice<GlobalState>(initialGlobal, {
  [TYPE.GLOBAL]: (state, { name, payload }) => ({ ...state, [name]: payload }),
  [TYPE.GLOBAL_OBJECT]: (state, { options }) => ({ ...state, ...options }),
  [TYPE.RESET]: () => ({ ...initialGlobal }),
})
