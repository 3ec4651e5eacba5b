import { NavigationContext } from '@react-navigation/native'
import { type ReactNode, type Ref, type RefObject, use, useEffect, useImperativeHandle, useRef, useState } from 'react'
import {
  type LayoutChangeEvent,
  Platform,
  RefreshControl,
  type ScrollView,
  type ScrollViewProps,
  StyleSheet,
  View,
} from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { onBack } from '@/device/back'
import { ahead } from '@/ui/ahead'
import { Dialog } from '@/ui/Dialog'
import { HANDLE_HEIGHT, type SheetEngine, type SheetFrameHandle } from '@/ui/sheet/frame'
import { plainSheet } from '@/ui/sheet/PlainSheet'
import { SheetLayer } from '@/ui/sheet/SheetHost'
import {
  Cta,
  Header,
  type SheetCtaOptions,
  type SheetHeaderOptions,
  type SheetSubHeaderOptions,
  SubHeader,
} from '@/ui/sheet/SheetParts'
import { appMetrics } from '@/ui/theme'

const isIos = Platform.OS === 'ios'
const gestures = ahead(() => import('@/ui/sheet/GestureSheet'))

export type SnapPoint = number | string

/** The height of a sheet that names none. */
export const snapPoints: SnapPoint[] = [isIos ? '94%' : '80%']

export interface FormSheetHandle {
  /** To the highest snap point. Opens a closed sheet, as the next two do. */
  expand: () => void
  collapse: () => void
  snapToIndex: (index: number) => void
  close: () => void
  /** Scrolls a scrolling body to its end. */
  scrollToEnd: () => void
}

export interface FormSheetProps {
  ref?: Ref<FormSheetHandle>
  visible?: boolean
  /** Called whenever the sheet has closed, whoever closed it. */
  onClose?: () => void
  /** The heights it rests at, in points or as "80%"; it opens at the first. */
  snapPoints?: SnapPoint[]
  /** As high as its content. The snap points then count on iOS only. */
  enableDynamicSizing?: boolean
  enablePanDownToClose?: boolean
  enableContentPanningGesture?: boolean
  enableHandlePanningGesture?: boolean
  /** Leaves the back button to the screen. */
  disableBackHandler?: boolean
  hideHandle?: boolean
  header?: SheetHeaderOptions | null
  subHeader?: SheetSubHeaderOptions | null
  scrolling?: boolean
  refreshControl?: { refreshing: boolean; onRefresh: () => void } | null
  onContainerScroll?: ScrollViewProps['onScroll']
  floatingContent?: ReactNode
  cta?: SheetCtaOptions | null
  /** The children fill the sheet alone. */
  bareChildren?: boolean
  onChangeSheet?: (index: number) => void
  /** What a screen reader says of a sheet without a text as title. */
  accessibilityLabel?: string
  children?: ReactNode
}

/** Open-and-close state of one sheet. */
export function useFormSheet() {
  const [visible, setVisible] = useState(false)
  return { visible, open: () => setVisible(true), close: () => setVisible(false) }
}

/** While a sheet is open, the back button closes it and does nothing else. */
export function useBottomSheetBackHandler(sheet: RefObject<{ close: () => void } | null>, disabled = false) {
  const navigation = use(NavigationContext)
  const release = useRef<() => void>(undefined)
  const letGo = () => {
    release.current?.()
    release.current = undefined
  }
  useEffect(() => letGo, [])
  return (index: number) => {
    if (index < 0 || disabled) return letGo()
    release.current ??= onBack(() => {
      // A screen may lie over this one, with the sheet still open beneath.
      if (navigation?.isFocused() === false) return false
      sheet.current?.close()
      return true
    })
  }
}

/** A snap point that follows the measured height of the content: hand `onLayout` to the view that holds it. */
export function useContentSnap({ margin = 50, cap = 0.8, min = 0 } = {}) {
  const [height, setHeight] = useState(0)
  const most = appMetrics.screenHeight * cap
  return {
    snapPoints: [Math.max(min, Math.min(height, most) + margin)] as SnapPoint[],
    onLayout: (event: LayoutChangeEvent) => setHeight(event.nativeEvent.layout.height),
  }
}

/** The bottom sheet of the app. A tap on its backdrop never closes it. */
export function FormSheet({ ref, visible = false, onClose, disableBackHandler = false, ...props }: FormSheetProps) {
  const [shown, setShown] = useState<{ engine: SheetEngine; startIndex: number }>()
  const frame = useRef<SheetFrameHandle>(null)
  const scroller = useRef<ScrollView>(null)
  const self = useRef<{ close: () => void }>(null)
  const handleSheetPositionChange = useBottomSheetBackHandler(self, disableBackHandler)
  const { onChangeSheet } = props

  const handleChange = (index: number) => {
    onChangeSheet?.(index)
    handleSheetPositionChange(index)
    if (index >= 0) return
    setShown(undefined)
    onClose?.()
  }
  const moveTo = (index: number) => {
    if (shown) frame.current?.moveTo(index)
    else if (index >= 0) {
      gestures.fetchQuietly()
      setShown({ engine: gestures.now()?.gestureSheet ?? plainSheet, startIndex: index })
    }
  }
  const last = (props.snapPoints ?? snapPoints).length - 1
  const handle: FormSheetHandle = {
    expand: () => moveTo(last),
    collapse: () => moveTo(0),
    snapToIndex: moveTo,
    close: () => moveTo(-1),
    scrollToEnd: () => scroller.current?.scrollToEnd({ animated: true }),
  }
  useImperativeHandle(ref, () => handle)
  useImperativeHandle(self, () => handle)

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change of `visible` opens or closes
  useEffect(() => moveTo(visible ? 0 : -1), [visible])

  if (!shown) return null
  const title = props.header?.title
  return (
    <SheetLayer>
      <Dialog
        label={typeof title === 'string' ? title : (props.accessibilityLabel ?? props.subHeader?.title)}
        onEscape={disableBackHandler ? undefined : handle.close}
      >
        <OpenSheet {...props} {...shown} frame={frame} scroller={scroller} onChange={handleChange} />
      </Dialog>
    </SheetLayer>
  )
}

interface OpenSheetProps extends Omit<FormSheetProps, 'ref' | 'visible' | 'onClose' | 'disableBackHandler'> {
  engine: SheetEngine
  startIndex: number
  frame: Ref<SheetFrameHandle>
  scroller: Ref<ScrollView>
  onChange: (index: number) => void
}

function OpenSheet({ engine: { Frame, Scroller }, frame, scroller, startIndex, onChange, ...props }: OpenSheetProps) {
  const { enableDynamicSizing = false, hideHandle = false, bareChildren = false, scrolling = false } = props
  const bottomInset = use(SafeAreaInsetsContext)?.bottom ?? 0
  const hasTop = !!props.header || !!props.subHeader
  const dynamic = enableDynamicSizing && !isIos
  const [heights, setHeights] = useState({ top: 0, body: 0, bottom: 0 })
  const measure = (part: keyof typeof heights) => (height: number) =>
    setHeights((old) => (old[part] === height ? old : { ...old, [part]: height }))
  const natural = heights.top + heights.body + heights.bottom + (hideHandle ? 0 : HANDLE_HEIGHT)

  const body = (
    <View style={[scrolling || dynamic ? undefined : styles.fill, !props.cta && { paddingBottom: bottomInset }]}>
      {props.children}
    </View>
  )
  return (
    <Frame
      ref={frame}
      startIndex={startIndex}
      snapPoints={
        dynamic ? [Math.min(Math.max(natural, 1), appMetrics.windowHeight * 0.92)] : (props.snapPoints ?? snapPoints)
      }
      panDownToClose={props.enablePanDownToClose ?? true}
      contentPanning={props.enableContentPanningGesture ?? true}
      handlePanning={props.enableHandlePanningGesture ?? true}
      hideHandle={hideHandle}
      onChange={onChange}
    >
      {bareChildren ? (
        props.children
      ) : (
        <>
          <View onLayout={onHeight(measure('top'))} style={hideHandle && hasTop && styles.top}>
            {props.header ? <Header {...props.header} /> : null}
            {props.subHeader ? <SubHeader {...props.subHeader} /> : null}
          </View>
          {scrolling ? (
            <Scroller
              ref={scroller}
              nestedScrollEnabled
              scrollEventThrottle={16}
              keyboardShouldPersistTaps="handled"
              onScroll={props.onContainerScroll}
              onContentSizeChange={(_, height) => measure('body')(height)}
              refreshControl={props.refreshControl ? <RefreshControl {...props.refreshControl} /> : undefined}
              style={styles.fill}
            >
              {body}
            </Scroller>
          ) : (
            <View style={dynamic ? undefined : styles.body} onLayout={onHeight(measure('body'))}>
              {body}
            </View>
          )}
          <View onLayout={onHeight(measure('bottom'))}>
            {props.floatingContent ? <View style={styles.floating}>{props.floatingContent}</View> : null}
            {props.cta ? (
              <View style={{ paddingBottom: bottomInset }}>
                <Cta {...props.cta} />
              </View>
            ) : null}
          </View>
        </>
      )}
    </Frame>
  )
}

const onHeight = (tell: (height: number) => void) => (event: LayoutChangeEvent) => tell(event.nativeEvent.layout.height)

const styles = StyleSheet.create({
  fill: { flex: 1 },
  top: { paddingTop: appMetrics.gutter.base },
  body: { flex: 1, minHeight: 10 },
  floating: { pointerEvents: 'box-none' },
})
