import { type FlowBag, slice } from './define'

export const TYPE = { SET: 'media/SET', RESET: 'media/RESET' } as const

/** The last picked image. */
export interface MediaState {
  imageData?: FlowBag
}

const initial: MediaState = {}

export const mediaReducer = slice(initial, {
  [TYPE.SET]: (state, { payload }) => ({ ...state, ...payload }),
  [TYPE.RESET]: () => initial,
})
