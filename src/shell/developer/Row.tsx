import { StyleSheet } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics } from '@/ui/theme'

/** One row of a menu. */
export const Row = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <BaseTouch style={styles.row} onPress={onPress}>
    <Text style={styles.text}>{text}</Text>
    <SvgIcon name="arrowright" />
  </BaseTouch>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    marginHorizontal: appMetrics.gutter.base,
    borderBottomWidth: 1,
    borderBottomColor: appColors.collection.newSoftGray,
  },
  text: { flex: 1, fontSize: 14, color: appColors.collection.black },
})
