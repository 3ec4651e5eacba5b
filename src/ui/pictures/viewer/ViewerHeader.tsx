import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { appMetrics } from '@/ui/theme'

interface ViewerHeaderProps {
  title?: string | null
  onClose: () => void
  style?: StyleProp<ViewStyle>
}

/** Back arrow and title of the picture viewers; a press on either closes. */
export function ViewerHeader({ title, onClose, style }: ViewerHeaderProps) {
  return (
    <View style={[styles.row, style]}>
      <BaseTouch aria-label="Kembali" onPress={onClose} style={styles.back}>
        <SvgIcon name="iconBack" />
      </BaseTouch>
      <BaseTouch onPress={onClose} style={styles.title}>
        <Text white semibold size16 numberOfLines={1}>
          {title || 'no title'}
        </Text>
      </BaseTouch>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, minHeight: 44, justifyContent: 'center', paddingLeft: appMetrics.gutter.extraSmall },
})
