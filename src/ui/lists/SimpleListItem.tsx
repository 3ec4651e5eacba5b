import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics } from '@/ui/theme'

interface SimpleListItemProps {
  title?: string
  onPress?: () => void
}

export function SimpleListItem({ title, onPress }: SimpleListItemProps) {
  return (
    <BaseTouch onPress={onPress}>
      <View style={styles.row}>
        <Text semibold size14 black style={styles.title}>
          {title}
        </Text>
        <SvgIcon name="iconRightArrow" />
      </View>
    </BaseTouch>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: appColors.collection.softGray,
  },
  title: { flex: 1, marginRight: appMetrics.gutter.small },
})
