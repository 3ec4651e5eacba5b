import { type FlowBag, slice } from '@/data/store/define'

export const SET_INBOX = 'SET_INBOX'

export const myInboxReducer = slice<{ data: FlowBag[] }>(
  { data: [] },
  { [SET_INBOX]: (state, { payload }) => ({ ...state, data: payload }) },
)
