import { useEffect, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { CheckBox } from '@/ui/fields/CheckBox'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics } from '@/ui/theme'

interface Props {
  image?: string
  message?: string
  date?: string
  isSelected?: boolean
  /** Shows a check box. */
  deleteMode?: boolean
  onPress?: () => void
  onLongPress?: () => void
}

/** A message in a list in which the user can select several. */
export function SelectableInboxRow({ image, message, date, isSelected = false, deleteMode = false, ...touch }: Props) {
  const [width] = useState(() => new Animated.Value(0))
  useEffect(() => {
    Animated.timing(width, { toValue: deleteMode ? 24 : 0, duration: 200, useNativeDriver: false }).start()
  }, [width, deleteMode])

  return (
    <BaseTouch {...touch} testID="listInbox_id_fkcpta9r">
      <View style={[styles.row, isSelected && styles.selected]}>
        <Animated.View style={[styles.box, { width }]}>
          {deleteMode ? <CheckBox size={16} value={isSelected} type="round" /> : null}
        </Animated.View>
        <Img name={image} resizeMode="contain" style={styles.image} />
        <View style={styles.texts}>
          <Text bold size12 black>
            {message}
          </Text>
          <Text regular size10 gray>
            {date}
          </Text>
        </View>
        <SvgIcon name="rightArrow" />
      </View>
      <View style={styles.line} />
    </BaseTouch>
  )
}

const { collection } = appColors
const { gutter } = appMetrics

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: gutter.base },
  selected: { margin: 4, padding: gutter.base - 4, borderRadius: 8, backgroundColor: collection.lightBlue },
  box: { height: 16, overflow: 'hidden' },
  image: { width: 32, height: 32 },
  texts: { flex: 1, marginHorizontal: gutter.small },
  line: { height: 1, marginHorizontal: gutter.base, backgroundColor: collection.softGray },
})
