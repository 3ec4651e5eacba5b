import { slice } from '@/data/store/define'

export const LOGIN_SUCCESS = 'login/LOGIN_SUCCESS'

export const loginReducer = slice<{ token?: string | null }>(
  {},
  { [LOGIN_SUCCESS]: (state, { payload }: { payload?: string | null }) => ({ ...state, token: payload }) },
)
