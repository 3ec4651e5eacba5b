import type { TorveRecord } from '@/data/records/finder'
import type { CartLineValue, OrderPayment, PostOrderCatalog, StockLine } from '../records/shop'
import { slice } from './define'

export const TYPE = {
  SET_CART_DATA: 'SET_CART_DATA',
  SET_IS_CART_UPDATED: 'SET_IS_CART_UPDATED',
  /** Its own text: a bare "RESET" would also empty the chosen voucher and insurance package. */
  RESET: 'RESET_CART_DATA',
} as const

/** The parts and apparel order in progress: the cart page fills the first two, the stock check the next four. */
export interface CartState {
  /** The lines that are to be ordered. */
  catalogH3CartData: CartLineValue[]
  /** The order as far as it is known; nothing before the first one. */
  postOrderCatalog: PostOrderCatalog | null
  /** The dealer that the stock check assigned. */
  torveData: TorveRecord | null
  availableStockData: StockLine[]
  unavailableStockData: StockLine[]
  paymentProcess: string[]
  /** The order that waits for its money. */
  orderCatalog: { transaction_id?: string; payment?: OrderPayment }
  /** What the cart holds has changed since the lists were loaded. */
  isCartUpdated: boolean
}

const initialCart: CartState = {
  catalogH3CartData: [],
  postOrderCatalog: null,
  torveData: null,
  availableStockData: [],
  unavailableStockData: [],
  paymentProcess: [],
  orderCatalog: {},
  isCartUpdated: false,
}

export const cartReducer = slice<CartState>(initialCart, {
  [TYPE.SET_CART_DATA]: (state, { value }: { value: Partial<CartState> }) => ({ ...state, ...value }),
  [TYPE.SET_IS_CART_UPDATED]: (state, { isCartUpdated = false }: { isCartUpdated?: boolean }) => ({
    ...state,
    isCartUpdated,
  }),
  [TYPE.RESET]: () => initialCart,
})
