import type { PickedPicture } from '@/device/storage/files.types'
import { slice } from './define'

export const TYPE = { SET: 'media/SET', RESET: 'media/RESET' } as const

/** The last picked image. */
export interface MediaState {
  imageData?: PickedPicture
}

const initial: MediaState = {}

export const mediaReducer = slice(initial, {
  [TYPE.SET]: (state, { payload }: { payload: MediaState }) => ({ ...state, ...payload }),
  [TYPE.RESET]: () => initial,
})
