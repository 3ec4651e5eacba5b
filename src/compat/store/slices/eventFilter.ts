import { slice } from '@/data/store/define'

export const TYPE = { SET: 'eventFilter/SET', RESET: 'eventFilter/RESET' } as const

export const eventFilterReducer = slice<Record<string, unknown>>(
  {},
  {
    [TYPE.SET]: (state, { payload }: { payload: object }) => ({ ...state, ...payload }),
    [TYPE.RESET]: () => ({}),
  },
)
