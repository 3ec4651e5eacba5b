import type { ReactNode } from 'react'
import type { ScrollViewProps } from 'react-native'
import type { SheetCtaOptions, SheetHeaderOptions, SheetSubHeaderOptions } from './SheetParts'

export type SnapPoint = number | string

export interface FormSheetHandle {
  /** To the highest snap point. Opens a closed sheet, as the next two do. */
  expand: () => void
  collapse: () => void
  snapToIndex: (index: number) => void
  close: () => void
  /** Scrolls a scrolling body to its end. */
  scrollToEnd: () => void
}

/** What lies in a sheet, and how it moves. */
export interface SheetContent {
  /** The heights it rests at, in points or as "80%"; it opens at the first. */
  snapPoints?: SnapPoint[]
  /** As high as its content. The snap points then count on iOS only. */
  enableDynamicSizing?: boolean
  enablePanDownToClose?: boolean
  enableContentPanningGesture?: boolean
  enableHandlePanningGesture?: boolean
  hideHandle?: boolean
  /** For a sheet over a map: the page beneath stays in use, and the sheet in the place where it is written. */
  modeless?: boolean
  /** Seen at every height; the content has to leave room for it at its end. */
  footer?: ReactNode
  header?: SheetHeaderOptions | null
  subHeader?: SheetSubHeaderOptions | null
  scrolling?: boolean
  refreshControl?: { refreshing: boolean; onRefresh: () => void } | null
  onContainerScroll?: ScrollViewProps['onScroll']
  floatingContent?: ReactNode
  cta?: SheetCtaOptions | null
  /** The children fill the sheet alone. */
  bareChildren?: boolean
  children?: ReactNode
}
