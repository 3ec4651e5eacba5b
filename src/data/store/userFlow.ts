import type { Coordinates, Position } from '@/data/records/location'
import type { ProfileRecord } from '@/data/records/profile/profile'
import { type FlowBag, slice } from './define'

export const TYPE = {
  SET_DINAMIC: 'SET_USER_FLOW',
  LOCATION: 'SET_USER_LOCATION',
  LOCATION_ERROR: 'SET_USER_LOCATION_ERROR',
  RESET: 'RESET_USER_FLOW',
} as const

/**
 * The session, and whatever one screen hands to a later one. A written key replaces its old value whole. A key that only
 * one feature uses is declared there:
 *
 *   declare module '@/data/store/userFlow' {
 *     interface UserFlow { downloadData?: DownloadDataChoice[] }
 *   }
 *
 * One that holds something unfinished also belongs to a road in `layers.ts`.
 */
export interface UserFlow {
  // Session
  token?: string | null
  /** The token only carries a road (an account to be verified, a PIN to be entered): nobody is signed in yet. */
  isTokenPending?: boolean
  profile: ProfileRecord | null
  isLogin: boolean | 0 | 1
  firebase: null
  firstRegister: boolean
  activeTierData?: FlowBag | null

  // What this device has seen
  isOpenOnBoarding: unknown
  isOpenKiravaOnboarding?: boolean
  Intro?: unknown
  DisableIntroTradeIn?: unknown
  isDisableIntroTradeIn: unknown
  DisableIntroTestRide?: unknown
  isDisableIntroTestRide: unknown
  DisableIntroKiravaPIN?: unknown
  isDisableIntroKiravaPIN?: unknown
  isShowWalkthroughHome: unknown
  isShowWalkthroughTransferMotor: unknown
  isShowWalkthroughMyMotorDetail?: unknown
  notification?: { token?: string | null; hasPermission?: boolean }

  // Links waiting to be opened
  REDIRECT?: { navigate: string; navigateParams?: FlowBag } | null
  dinamicLinkParams?: FlowBag

  // Last looked at
  lastSeenProductH1: FlowBag
  lastSeenProductH3: FlowBag[]
  lastSearch: string[]
  popularSearch?: string[]

  // Places
  location: (Partial<Position> & { isError: boolean; [field: string]: unknown }) | null
  userLocation?: (Coordinates & FlowBag) | null
  userPrevLocation?: (Coordinates & { distranceWithCurrentLocation?: number }) | null
  lastLocation?: FlowBag
  lastMecLocation?: FlowBag
  merchantRegionSelected?: FlowBag | null
  eventRegionSelected?: FlowBag | null
  eventTypeSelected?: FlowBag | null
  /** Categories of the events and of the voucher catalogue. */
  categorySelected?: FlowBag | null
  voucherCategorySelected?: number | string

  // Roads
  motorCatalog: FlowBag
  ridingTest: FlowBag
  jorfRidingTest?: FlowBag
  userSelectedVouchers?: FlowBag[]
  showVoucherPoint?: number | null
  isClaimWarranty?: boolean
  autoNavToBooking?: boolean | null
  autoNavToKPBList?: boolean | null
  validateFrameNumberMotor?: boolean | null
  tempDataAddMotorFlow?: FlowBag
  testRideFlow?: string
  tradeInFlow?: string
  txTradeIn?: FlowBag
  userCredit?: FlowBag
  contractService?: FlowBag | null
  insuranceRenewal?: FlowBag
  insuranceClaim?: FlowBag
  customerVoiceData?: FlowBag
  /** A new value asks the help centre to load again. */
  reloadCustomerVoiceData?: number
  chatRoomMeta?: FlowBag | null
  /** Days. */
  wrappedJourneyRange?: number
}

export const initialUserFlow: UserFlow = {
  isOpenOnBoarding: false,
  isDisableIntroTradeIn: false,
  isDisableIntroTestRide: false,
  isShowWalkthroughHome: false,
  isShowWalkthroughTransferMotor: false,
  lastSeenProductH1: {},
  lastSeenProductH3: [],
  lastSearch: [],
  firstRegister: false,
  profile: null,
  firebase: null,
  isLogin: false,
  location: null,
  motorCatalog: {},
  ridingTest: {},
}

export const userFlowReducer = slice<UserFlow>(initialUserFlow, {
  [TYPE.SET_DINAMIC]: (state, { value }) => ({ ...state, ...value }),
  [TYPE.LOCATION]: (state, { options }) => ({ ...state, location: { isError: false, ...options } }),
  [TYPE.LOCATION_ERROR]: (state, { options }) => ({ ...state, location: { isError: true, ...options } }),
  [TYPE.RESET]: () => ({ ...initialUserFlow }),
})
