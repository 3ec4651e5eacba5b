import { useEffect, useRef } from 'react'
import type {
  LayoutChangeEvent,
  LayoutRectangle,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollView,
} from 'react-native'

/** Centres the selected chip if it is out of view or cut off. Returns props for the scroll view around the chips. */
export function useScrollToSelected(selectedIndex: number) {
  const ref = useRef<ScrollView>(null)
  const visibleRange = useRef({ from: 0, width: 0 })
  const chipLayouts = useRef<(LayoutRectangle | undefined)[]>([])
  const scrollToSelected = () => {
    const { from, width } = visibleRange.current
    const chip = chipLayouts.current[selectedIndex]
    if (!chip || !width || (chip.x >= from && chip.x + chip.width <= from + width)) return
    ref.current?.scrollTo({ x: Math.max(0, chip.x - (width - chip.width) / 2), animated: false })
  }
  useEffect(scrollToSelected, [selectedIndex])
  return {
    ref,
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      visibleRange.current.from = nativeEvent.contentOffset.x
    },
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      visibleRange.current.width = nativeEvent.layout.width
      scrollToSelected()
    },
    measureChip:
      (index: number) =>
      ({ nativeEvent }: LayoutChangeEvent) => {
        chipLayouts.current[index] = nativeEvent.layout
        if (index === selectedIndex) scrollToSelected()
      },
  }
}
