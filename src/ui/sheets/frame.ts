import type { ComponentType, ReactNode, Ref } from 'react'
import { type ScrollView, type ScrollViewProps, StyleSheet, type ViewStyle } from 'react-native'
import { appColors, appMetrics } from '@/ui/theme'

export interface SheetFrameHandle {
  /** Moves to a resting height; -1 closes. */
  moveTo: (index: number) => void
}

/** The moving part of a sheet: it rises when it is mounted and reports where it comes to rest. */
export interface SheetFrameProps {
  ref?: Ref<SheetFrameHandle>
  startIndex: number
  snapPoints: (number | string)[]
  panDownToClose: boolean
  contentPanning: boolean
  handlePanning: boolean
  hideHandle: boolean
  /** The page beneath stays bright and in use. */
  modeless?: boolean
  /** Stands at the foot of the screen, however high the sheet is. */
  footer?: ReactNode
  /** The index of the height that was reached; -1 when the sheet has closed. */
  onChange: (index: number) => void
  children?: ReactNode
}

/** One plain and one that follows the finger with the platform's gestures. */
export interface SheetEngine {
  Frame: ComponentType<SheetFrameProps>
  Scroller: ComponentType<ScrollViewProps & { ref?: Ref<ScrollView> }>
}

export const HANDLE_HEIGHT = 24

export const frameStyles = {
  backdrop: { position: 'absolute', inset: 0, backgroundColor: 'rgba(4, 8, 16, 0.45)' },
  sheet: {
    backgroundColor: appColors.collection.white,
    borderTopLeftRadius: appMetrics.rounded.extraLarge,
    borderTopRightRadius: appMetrics.rounded.extraLarge,
    overflow: 'hidden',
  },
  lifted: { boxShadow: '0 -4px 24px rgba(4, 8, 16, 0.16)' },
  footer: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  handle: { height: HANDLE_HEIGHT, alignItems: 'center', paddingTop: 10 },
  grip: { width: 44, height: 4, borderRadius: 2, backgroundColor: appColors.collection.newGray },
} as const

/** What the sheet and its backdrop leave free belongs to the page. The browser knows "box-none" of created styles only. */
export const free = StyleSheet.create({ free: { pointerEvents: 'box-none' } }).free as ViewStyle
