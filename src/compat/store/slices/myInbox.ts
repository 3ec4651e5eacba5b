import { slice } from '@/data/store/define'

export const SET_INBOX = 'SET_INBOX'

export const myInboxReducer = slice<{ data: object[] }>(
  { data: [] },
  { [SET_INBOX]: (state, { payload }: { payload: object[] }) => ({ ...state, data: payload }) },
)
