import { slice } from '@/data/store/define'
import { CLEAR_ANSWERS } from '@/data/store/sessionEnd'

/** The `fetch` slice has the same action types, so every request is recorded here too. */
export const TYPE = {
  REQ_START: 'req/START',
  REQ_SUCCESS: 'req/SUCCESS',
  REQ_FAIL: 'req/FAIL',
  REQ_RESET: 'req/RESET',
} as const

interface CommonReqEntry {
  params?: unknown
  res?: unknown
  reqLoading?: boolean
  canRender?: 0 | 1
  lastUpdate?: number
  error?: unknown
}

type CommonReqState = Record<string, CommonReqEntry>

type RequestAction = { reqName: string; payload?: unknown; lastUpdate?: number }

const merge = (state: CommonReqState, name: string, change: CommonReqEntry): CommonReqState => ({
  ...state,
  [name]: { ...state[name], ...change },
})

export const commonReqReducer = slice<CommonReqState>(
  {},
  {
    [TYPE.REQ_START]: (state, { reqName, payload }: RequestAction) =>
      merge(state, reqName, { params: payload, res: null, reqLoading: true, canRender: 0 }),
    [TYPE.REQ_SUCCESS]: (state, { reqName, payload, lastUpdate }: RequestAction) =>
      merge(state, reqName, { res: payload, lastUpdate, reqLoading: false, canRender: 1 }),
    [TYPE.REQ_FAIL]: (state, { reqName, payload }: RequestAction) =>
      merge(state, reqName, { error: payload, res: null, reqLoading: false, canRender: 0 }),
    [TYPE.REQ_RESET]: () => ({ reset: true }) as unknown as CommonReqState,
    [CLEAR_ANSWERS]: () => ({}),
  },
)
