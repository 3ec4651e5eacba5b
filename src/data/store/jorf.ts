import { type FlowBag, slice } from './define'

export const TYPE = {
  JORF_SET_ORDER_PAYLOAD: 'JORF_SET_ORDER_PAYLOAD',
  SET_JORF_LOCATION: 'SET_JORF_LOCATION',
  SELECT_JORF_MOTOR: 'SELECT_JORF_MOTOR',
  SELECT_JORF_INSTALLMENT: 'SELECT_JORF_INSTALLMENT',
  SET_JORF_JOURNEY: 'SET_JORF_JOURNEY',
  SET_IS_JORF_JOURNEY: 'SET_IS_JORF_JOURNEY',
  SET_HAS_TRADE_IN: 'SET_HAS_TRADE_IN',
  SET_JORF_AUTOFILL_DATA: 'SET_JORF_AUTOFILL_DATA',
  SET_JORF_LOADING: 'SET_JORF_LOADING',
} as const

/** A credit application on its way through the catalogue, trade-in and test-ride pages. */
export interface JorfState {
  /** The order being put together for the application. */
  orderPayload: FlowBag
  loading: boolean
  location: FlowBag
  motorSelected: FlowBag
  installmentSelected: FlowBag
  /** Saved data of the customer, offered for the form. */
  autofillData: FlowBag
  journey: 'catalog' | 'test_ride' | 'trade_in'
  /** The application lets the person change the motorcycle: the pages use their journey copies. */
  isJorfJourney: boolean
  hasTradeIn: boolean
}

export const jorfReducer = slice<JorfState>(
  {
    orderPayload: {},
    loading: false,
    location: {},
    motorSelected: {},
    installmentSelected: {},
    autofillData: {},
    journey: 'catalog',
    isJorfJourney: false,
    hasTradeIn: false,
  },
  {
    [TYPE.JORF_SET_ORDER_PAYLOAD]: (state, { value }) => ({ ...state, orderPayload: value }),
    [TYPE.SET_JORF_LOCATION]: (state, { value }) => ({ ...state, location: value }),
    [TYPE.SELECT_JORF_MOTOR]: (state, { value }) => ({ ...state, motorSelected: value }),
    [TYPE.SELECT_JORF_INSTALLMENT]: (state, { value }) => ({ ...state, installmentSelected: value }),
    [TYPE.SET_JORF_JOURNEY]: (state, { value }) => ({ ...state, journey: value }),
    [TYPE.SET_IS_JORF_JOURNEY]: (state, { value }) => ({ ...state, isJorfJourney: value }),
    [TYPE.SET_HAS_TRADE_IN]: (state, { value }) => ({ ...state, hasTradeIn: value }),
    [TYPE.SET_JORF_AUTOFILL_DATA]: (state, { value }) => ({ ...state, autofillData: value }),
    [TYPE.SET_JORF_LOADING]: (state, { value }) => ({ ...state, loading: value }),
  },
)
