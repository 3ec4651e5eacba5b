import type { PickedPicture } from '@/device/storage/files.types'

export interface PickOptions {
  source?: 'library' | 'camera'
  /** 0 to 1. */
  quality?: number
  /** A larger picture is shrunk until it fits both. */
  maxWidth?: number
  maxHeight?: number
}

export type PickResult =
  | { picture: PickedPicture; cancelled?: undefined; error?: undefined }
  | { cancelled: true; picture?: undefined; error?: undefined }
  | { error: string; picture?: undefined; cancelled?: undefined }
