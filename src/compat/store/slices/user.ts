import type { MotorRecord } from '@/data/records/motor'
import type { ProfileRecord } from '@/data/records/profile/profile'
import { slice } from '@/data/store/define'

export const TYPE = {
  USER_TOKEN: 'USER_TOKEN',
  USER_INTRO: 'USER_INTRO',
  USER_PROFILE: 'USER_PROFILE',
  USER_FIREBASE_TOKEN: 'USER_FIREBASE_TOKEN',
} as const

interface UserState {
  isLogin: boolean
  last: number
  firebaseToken: string
  profile: Partial<ProfileRecord>
  myMotor: MotorRecord[]
  token?: string | null
  intro?: unknown
}

export const userReducer = slice<UserState>(
  { isLogin: false, last: 0, firebaseToken: '', profile: {}, myMotor: [] },
  {
    [TYPE.USER_TOKEN]: (state, { payload }: { payload?: string | null }) => ({
      ...state,
      isLogin: Boolean(payload),
      token: payload,
      last: 1,
    }),
    [TYPE.USER_INTRO]: (state, { payload }) => ({ ...state, intro: payload }),
    [TYPE.USER_PROFILE]: (state, { payload }: { payload: UserState['profile'] }) => ({
      ...state,
      isLogin: Boolean(payload),
      last: 1,
      profile: payload,
    }),
    [TYPE.USER_FIREBASE_TOKEN]: (state, { payload }: { payload: string }) => ({ ...state, firebaseToken: payload }),
  },
)
