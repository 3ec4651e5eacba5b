import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics } from '@/ui/theme'

interface ButtonListProps {
  iconLeftName?: string
  iconRightName?: string
  title?: string
  onPress?: () => void
}

export function ButtonList({
  iconLeftName = 'iconVoucher',
  iconRightName = 'rightArrow',
  title,
  onPress,
}: ButtonListProps) {
  return (
    <BaseTouch testID="baseFunctionComponent_id_z4r8hn2v" onPress={onPress}>
      <View style={styles.row}>
        <SvgIcon name={iconLeftName} />
        <View style={styles.title}>
          {title ? (
            <Text regular size12 style={{ color: appColors.text.softblack }}>
              {title}
            </Text>
          ) : null}
        </View>
        <SvgIcon name={iconRightName} />
      </View>
    </BaseTouch>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: appMetrics.gutter.base,
    borderBottomWidth: 1,
    borderBottomColor: appColors.collection.gray,
  },
  title: { flex: 1, marginLeft: appMetrics.gutter.base },
})
