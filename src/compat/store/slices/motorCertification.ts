import { slice } from '@/data/store/define'

export const TYPE = {
  SET_CERTIFICATION: 'motorCertification/SET_CERTIFICATION',
  RESET_CERTIFICATION: 'motorCertification/RESET_CERTIFICATION',
} as const

export interface MotorCertificationState {
  id: number | string
  grading: boolean
  certificationStatus: string
  gradingStatus: string
  grade: string
  message: string
  minimumPoin: number
  nextCertification: string
  createdAt: string
  updatedAt: string
  loading: boolean
  refresh: boolean
  /** Whether the certificate page has to capture and share the certificate. */
  share: boolean
}

export const initialState: MotorCertificationState = {
  id: 0,
  grading: false,
  certificationStatus: '',
  gradingStatus: '',
  grade: '',
  message: '',
  minimumPoin: 20,
  nextCertification: '',
  createdAt: '',
  updatedAt: '',
  loading: false,
  refresh: false,
  share: false,
}

export const motorCertificationReducer = slice(initialState, {
  [TYPE.SET_CERTIFICATION]: (state, { payload }: { payload: Partial<MotorCertificationState> }) => ({
    ...state,
    ...payload,
  }),
  [TYPE.RESET_CERTIFICATION]: () => initialState,
})
