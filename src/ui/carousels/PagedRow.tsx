import { NavigationContext } from '@react-navigation/native'
import { type ReactElement, type Ref, use, useEffect, useImperativeHandle, useRef } from 'react'
import {
  type Animated,
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native'

export interface PagedRowHandle {
  showPage: (index: number) => void
}

interface PagedRowProps<Item> {
  ref?: Ref<PagedRowHandle>
  data: readonly Item[]
  pageWidth: number
  keyOf: (item: Item, index: number) => string
  renderPage: (item: Item, index: number) => ReactElement | null
  initialIndex?: number
  /** Room before the first page; a page at rest keeps it. */
  inset?: number
  /** Milliseconds between steps of its own. */
  interval?: number
  onIndexChange?: (index: number) => void
  /** Follows the scroll offset. */
  scrollX?: Animated.Value
  style?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
  testID?: string
}

/** As high as the highest of the row, in the browser too, and no higher than the row itself: then its content scrolls. */
const Page = ({ style, children, onLayout }: ViewProps) => (
  <View onLayout={onLayout} style={[style, { flexGrow: 1, flexShrink: 1 }]}>
    {children}
  </View>
)

/** A row that comes to rest page by page. */
export function PagedRow<Item>({
  ref,
  data,
  pageWidth,
  keyOf,
  renderPage,
  initialIndex = 0,
  inset = 0,
  interval,
  onIndexChange,
  scrollX,
  style,
  contentStyle,
  testID,
}: PagedRowProps<Item>) {
  const navigation = use(NavigationContext)
  const list = useRef<FlatList<Item>>(null)
  // No state: drawing the row anew would make it stumble while it moves.
  const index = useRef(initialIndex)
  const held = useRef(false)
  const timer = useRef<ReturnType<typeof setInterval>>(undefined)
  const count = data.length

  const showPage = (page: number) => list.current?.scrollToOffset({ offset: page * pageWidth, animated: true })
  useImperativeHandle(ref, () => ({ showPage }))

  /** Enter opens the banner that the keyboard has reached: it must not slip away. */
  const hasKeyboard = () => !!list.current?.getScrollableNode()?.querySelector?.(':focus-visible')

  /** The next step comes one interval after the last change of page, and none while a finger holds the row. */
  const waitForStep = () => {
    clearInterval(timer.current)
    if (!interval || count < 2 || held.current) return
    timer.current = setInterval(() => {
      // Beneath another page its steps would only make that one stumble.
      if (navigation?.isFocused() !== false && !hasKeyboard()) showPage((index.current + 1) % count)
    }, interval)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: only these change the steps
  useEffect(() => {
    waitForStep()
    return () => clearInterval(timer.current)
  }, [interval, count, pageWidth])
  const hold = (isHeld: boolean) => () => {
    held.current = isHeld
    waitForStep()
  }

  const scrolled = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const offset = nativeEvent.contentOffset.x
    scrollX?.setValue(offset)
    const next = Math.min(Math.max(Math.round(offset / pageWidth), 0), Math.max(count - 1, 0))
    if (next === index.current) return
    index.current = next
    waitForStep()
    onIndexChange?.(next)
  }

  return (
    <FlatList
      ref={list}
      testID={testID}
      horizontal
      initialScrollIndex={initialIndex > 0 ? initialIndex : undefined}
      data={data}
      keyExtractor={keyOf}
      CellRendererComponent={Page}
      renderItem={({ item, index: place }) => renderPage(item, place)}
      getItemLayout={(_, place) => ({ length: pageWidth, offset: place * pageWidth, index: place })}
      // The browser knows only `pagingEnabled`, and needs the room told before a page at rest.
      pagingEnabled
      snapToInterval={pageWidth}
      snapToAlignment="start"
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={scrolled}
      onTouchStart={hold(true)}
      onTouchEnd={hold(false)}
      onTouchCancel={hold(false)}
      // Android cancels the touch as soon as the row follows the finger.
      onScrollBeginDrag={hold(true)}
      onScrollEndDrag={hold(false)}
      style={[{ scrollPaddingLeft: inset } as ViewStyle, style]}
      contentContainerStyle={[{ paddingLeft: inset }, contentStyle]}
    />
  )
}
