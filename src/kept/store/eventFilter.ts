import { type FlowBag, slice } from '@/data/store/define'

export const TYPE = { SET: 'eventFilter/SET', RESET: 'eventFilter/RESET' } as const

export const eventFilterReducer = slice<FlowBag>(
  {},
  {
    [TYPE.SET]: (state, { payload }) => ({ ...state, ...payload }),
    [TYPE.RESET]: () => ({}),
  },
)
