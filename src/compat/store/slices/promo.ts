import type { DealCategory, DealRecord, VoucherRecord } from '@/data/records/voucher'
import { slice } from '@/data/store/define'

const names = [
  'GET_DEALS',
  'GET_DEALS_FAIL',
  'GET_DEALS_SUCCESS',
  'GET_DEALS_BY_CATEGORY',
  'GET_DEALS_BY_CATEGORY_FAIL',
  'GET_DEALS_BY_CATEGORY_SUCCESS',
  'GET_DEALS_BY_ID',
  'GET_DEALS_BY_ID_FAIL',
  'GET_DEALS_BY_ID_SUCCESS',
  'GET_MY_INVENTORY',
  'GET_MY_INVENTORY_FAIL',
  'GET_MY_INVENTORY_SUCCESS',
  'GET_MY_INVENTORY_HISTORY',
  'GET_MY_INVENTORY_HISTORY_FAIL',
  'GET_MY_INVENTORY_HISTORY_SUCCESS',
  'REDEEM_POINTS',
  'REDEEM_POINTS_FAIL',
  'REDEEM_POINTS_SUCCESS',
  'SELECT_MY_INVENTORY',
  'SELECT_CATEGORY_DEAL',
  'IS_LOADING',
  'LIMIT_REACHED',
  'LOAD_MORE_DEALS',
  'SET_VOUCHER_AVAILABLE',
  'PROMO_POINT',
  'RESET_PROMO_POINT',
] as const

/** The value of each action type is its name. */
export const ACTION_TYPE = Object.fromEntries(names.map((name) => [name, name])) as {
  [Name in (typeof names)[number]]: Name
}

interface Pagination {
  current_page?: number
  total_pages?: number
  [field: string]: unknown
}

export interface PromoState {
  dealsCategory: DealCategory[]
  latestDeals: DealRecord[]
  myPromoList: VoucherRecord[]
  myPromoHistory: VoucherRecord[]
  selectedPromo: VoucherRecord | null
  selectedDeal: DealRecord | null
  /** Deals by the lower-case name of their category. */
  allPromo: Record<string, { data: DealRecord[]; meta?: Pagination } | undefined>
  selectedCategoryDeal: number | string | null
  isLoading: boolean
  isVoucherAvailable: boolean
  pointDetail: { displayModal: boolean; value: number }
  error_get_deals?: unknown
  error_get_latest_deals?: unknown
  error_get_deals_by_id?: unknown
}

const noPoints = { displayModal: false, value: 0 }

const initial: PromoState = {
  dealsCategory: [],
  latestDeals: [],
  myPromoList: [],
  myPromoHistory: [],
  selectedPromo: null,
  selectedDeal: null,
  allPromo: {},
  selectedCategoryDeal: null,
  isLoading: false,
  isVoucherAvailable: false,
  pointDetail: noPoints,
}

type WithPayload<Payload> = { payload: Payload }
type DealsPage = { name: string; data: DealRecord[]; meta?: Pagination }

const started = (state: PromoState): PromoState => ({ ...state, isLoading: true })
const finished = (state: PromoState, change: Partial<PromoState> = {}): PromoState => ({
  ...state,
  ...change,
  isLoading: false,
})
const failed = (state: PromoState, { payload }: { payload?: { name: string; message: unknown } }) =>
  finished(state, payload && { [payload.name]: payload.message })

export const promoReducer = slice(initial, {
  GET_DEALS: started,
  REDEEM_POINTS: started,
  GET_DEALS_BY_CATEGORY: started,
  GET_MY_INVENTORY_HISTORY: started,
  GET_DEALS_BY_ID: started,
  GET_DEALS_FAIL: failed,
  REDEEM_POINTS_FAIL: failed,
  GET_DEALS_BY_CATEGORY_FAIL: failed,
  GET_MY_INVENTORY_HISTORY_FAIL: failed,
  GET_DEALS_BY_ID_FAIL: failed,
  GET_MY_INVENTORY_SUCCESS: (state, { payload }: WithPayload<VoucherRecord[]>) => ({ ...state, myPromoList: payload }),
  SELECT_MY_INVENTORY: (state, { payload }: WithPayload<VoucherRecord | null>) => ({
    ...state,
    selectedPromo: payload,
  }),
  SELECT_CATEGORY_DEAL: (state, { payload }: WithPayload<PromoState['selectedCategoryDeal']>) => ({
    ...state,
    selectedCategoryDeal: payload,
  }),
  GET_DEALS_SUCCESS: (state, { payload }: WithPayload<{ category: DealCategory[]; latest: DealRecord[] }>) =>
    finished(state, { dealsCategory: payload.category, latestDeals: payload.latest }),
  GET_DEALS_BY_CATEGORY_SUCCESS: (state, { payload: { name, data, meta } }: WithPayload<DealsPage>) =>
    finished(state, { allPromo: { ...state.allPromo, [name]: { data, meta } } }),
  LOAD_MORE_DEALS: (state, { payload: { name, data, meta } }: WithPayload<DealsPage>) =>
    finished(state, {
      allPromo: { ...state.allPromo, [name]: { data: [...(state.allPromo[name]?.data ?? []), ...data], meta } },
    }),
  GET_MY_INVENTORY_HISTORY_SUCCESS: (state, { payload }: WithPayload<VoucherRecord[]>) =>
    finished(state, { myPromoHistory: payload }),
  GET_DEALS_BY_ID_SUCCESS: (state, { payload }: WithPayload<DealRecord | null>) =>
    finished(state, { selectedDeal: payload }),
  LIMIT_REACHED: (state) => finished(state),
  SET_VOUCHER_AVAILABLE: (state, { payload }: WithPayload<boolean>) => ({ ...state, isVoucherAvailable: payload }),
  PROMO_POINT: (state, { payload }: WithPayload<PromoState['pointDetail']>) => ({ ...state, pointDetail: payload }),
  RESET_PROMO_POINT: (state) => ({ ...state, pointDetail: noPoints }),
})
