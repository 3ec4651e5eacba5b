import type { RefObject } from 'react'
import type { View } from 'react-native'

export interface CaptureOptions {
  format?: 'jpg' | 'png'
  /** 0 to 1. */
  quality?: number
  /** "file": an address of a temporary file; "base64": the bytes; "data": a data address. */
  result?: 'file' | 'base64' | 'data'
}

export type Captured = RefObject<View | null>
