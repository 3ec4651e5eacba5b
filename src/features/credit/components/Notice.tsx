import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/ui/kit/Text'
import { SvgIcon } from '@/ui/SvgIcon'
import { appColors, appMetrics } from '@/ui/theme'

/** Something good to know, on a soft yellow ground. */
export const Notice = ({ text }: { text: ReactNode }) => (
  <View style={styles.box}>
    <SvgIcon name="infoYellow" />
    <Text size12 black style={styles.text}>
      {text}
    </Text>
  </View>
)

const { gutter, rounded } = appMetrics

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: gutter.small,
    padding: 12,
    borderRadius: rounded.base,
    backgroundColor: appColors.collection.softYellow,
  },
  text: { flex: 1 },
})
