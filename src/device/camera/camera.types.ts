import type { ReactNode, Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { PickedPicture } from '@/device/storage/files.types'

export interface PictureOptions {
  /** 0 to 1. */
  quality?: number
  /** The picture is scaled to this width and stands upright. */
  width?: number
}

export interface CameraHandle {
  /** Takes a picture and freezes the preview; nothing when none could be taken, null when none was wanted after all. */
  takePicture: (options?: PictureOptions) => Promise<PickedPicture | null | undefined>
  pausePreview: () => void
  resumePreview: () => void
}

export interface CameraProps {
  ref?: Ref<CameraHandle>
  /** Given, the camera reads codes and reports every read; without it, it only takes pictures. */
  onRead?: (code: { data: string }) => void
  onReady?: () => void
  flash?: 'off' | 'on' | 'auto'
  /** The page's frame ends above its button, not around the middle: a browser says beneath it that it has no camera. */
  hasFrameAbove?: boolean
  style?: StyleProp<ViewStyle>
  /** What lies over the picture: frames, hints. The browser puts its field for typed codes above it. */
  children?: ReactNode
}
