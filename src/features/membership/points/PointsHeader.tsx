import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { newFormatCurr } from '@/helpers/numbers'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics } from '@/ui/theme'

interface Props {
  label?: string
  /** Undefined while it is loading, or if it can't be loaded. */
  point?: number
  children?: ReactNode
}

/** The points that the user can spend, at the top of every page about points. */
export const PointsHeader = ({ label, point, children }: Props) => (
  <Img background name="profileBG" style={styles.header}>
    {label ? (
      <Text white size12>
        {label}
      </Text>
    ) : null}
    <View style={styles.row}>
      <Img name="icon-kirava-poin" style={styles.coin} />
      <Text bold white size20>
        {`${point === undefined ? '-' : newFormatCurr(point)} poin`}
      </Text>
    </View>
    {children}
  </Img>
)

const { gutter } = appMetrics

const styles = StyleSheet.create({
  header: {
    gap: gutter.extraSmall,
    padding: gutter.base,
    overflow: 'hidden',
    // Keeps the white text readable until the picture is loaded.
    backgroundColor: appColors.collection.main,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: gutter.small },
  coin: { width: 28, height: 28 },
})
