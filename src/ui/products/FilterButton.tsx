import { useRef, useState } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet } from 'react-native'
import { automationTesting } from '@/data/testIds'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { FadeInOut } from '@/ui/motion/FadeInOut'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

interface FilterButtonProps {
  visible: boolean
  onPress: () => void
}

/** Reading a list downwards hides the button; turning back brings it up again. */
export function useFilterButton() {
  const [visible, setVisible] = useState(true)
  const offset = useRef(0)
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset
    if (y === offset.current) return
    setVisible(y <= 0 || y < offset.current)
    offset.current = y
  }
  return { visible, onScroll }
}

/** Floats over the end of the list, and leaves while it is read downwards. */
export const FilterButton = ({ visible, onPress }: FilterButtonProps) => {
  // The keyboard gets to it from the end of the list.
  const [reached, setReached] = useState(false)
  return (
    <FadeInOut visible={visible || reached} duration={100} scale={false} style={styles.place}>
      <BaseTouch
        onFocus={({ target }) => setReached(!!(target as unknown as Partial<Element>).matches?.(':focus-visible'))}
        onBlur={() => setReached(false)}
        testID={automationTesting.TEST_ID.CATALOG.FILTER_BTN}
        activeOpacity={0.5}
        onPress={onPress}
        style={styles.pill}
      >
        <SvgIcon name="iconFilterFillWhite" size={18} />
        <Text semibold size14 white>
          Filter
        </Text>
      </BaseTouch>
    </FadeInOut>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: 20, alignSelf: 'center' },
  pill: {
    ...appStyles.boxShadow,
    flexDirection: 'row',
    alignItems: 'center',
    gap: appMetrics.gutter.small,
    minHeight: 44,
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: appColors.collection.main,
  },
})
