import { StyleSheet } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { appMetrics, appStyles } from '@/ui/theme'

/** A question inside an opened section. */
export const NodeRow = ({ text, onPress }: { text?: string; onPress: () => void }) => (
  <BaseTouch onPress={onPress} style={styles.row}>
    <Text size14 black style={appStyles.flex1}>
      {text}
    </Text>
    <SvgIcon name="iconRightArrow" />
  </BaseTouch>
)

const { gutter } = appMetrics

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gutter.small,
    minHeight: 48,
    paddingVertical: 10,
    paddingLeft: gutter.base,
  },
})
