import { useEffect, useRef } from 'react'
import { type LayoutRectangle, ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Button } from '@/ui/kit/Button'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

export interface ChipOption<Value = unknown> {
  value: Value
  label?: string
  testID?: string
}

export interface ChipsProps<Option extends ChipOption> {
  options?: readonly Option[]
  /** The value of the chosen option. */
  value?: Option['value']
  onChange?: (option: Option) => void
  /** Around the chips, inside what scrolls. */
  contentContainerStyle?: StyleProp<ViewStyle>
}

/** A chosen chip that is out of sight, or cut, is brought into the middle of the row. */
function useReveal(chosen: number) {
  const scroller = useRef<ScrollView>(null)
  const row = useRef({ from: 0, width: 0 })
  const places = useRef<(LayoutRectangle | undefined)[]>([])
  const reveal = () => {
    const { from, width } = row.current
    const chip = places.current[chosen]
    if (!chip || !width || (chip.x >= from && chip.x + chip.width <= from + width)) return
    scroller.current?.scrollTo({ x: Math.max(0, chip.x - (width - chip.width) / 2), animated: false })
  }
  useEffect(reveal, [chosen])
  return {
    scroller,
    onScroll: (from: number) => {
      row.current.from = from
    },
    measureRow: ({ width }: LayoutRectangle) => {
      row.current.width = width
      reveal()
    },
    measureChip: (at: number, chip: LayoutRectangle) => {
      places.current[at] = chip
      if (at === chosen) reveal()
    },
  }
}

/** A choice of few, side by side. */
export function Chips<Option extends ChipOption>({
  options = [],
  value,
  onChange,
  contentContainerStyle,
}: ChipsProps<Option>) {
  const chosenAt = options.findIndex((option) => option.value === value)
  const { scroller, onScroll, measureRow, measureChip } = useReveal(chosenAt)
  return (
    <ScrollView
      ref={scroller}
      horizontal
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.x)}
      onLayout={({ nativeEvent }) => measureRow(nativeEvent.layout)}
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={[styles.chips, contentContainerStyle]}
    >
      {options.map((option, at) => {
        const chosen = option.value === value
        return (
          <Button
            // biome-ignore lint/suspicious/noArrayIndexKey: values may repeat
            key={at}
            small
            role="radio"
            aria-checked={chosen}
            testID={option.testID}
            onPress={() => onChange?.(option)}
            onLayout={({ nativeEvent }) => measureChip(at, nativeEvent.layout)}
            style={[styles.chip, !chosen && styles.free]}
          >
            <Text medium size11 numberOfLines={1} style={{ color: chosen ? collection.white : collection.dark }}>
              {option.label}
            </Text>
          </Button>
        )
      })}
    </ScrollView>
  )
}

const { collection } = appColors

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  // High enough that the row doesn't cut the reach of its chips.
  chips: { gap: appMetrics.gutter.small, paddingHorizontal: appMetrics.gutter.extraSmall, paddingVertical: 6 },
  chip: { borderRadius: 100 },
  free: { ...appStyles.boxShadowSoft, backgroundColor: collection.white },
})
