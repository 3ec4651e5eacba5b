import { StyleSheet, View } from 'react-native'
import type { ExpiringPointItem } from '@/data/records/membership'
import { printDate } from '@/helpers/dates'
import { pointsText } from '@/helpers/numbers'
import { Text } from '@/ui/kit/Text'
import { appMetrics, appStyles } from '@/ui/theme'

interface Props extends ExpiringPointItem {
  isLast?: boolean
}

export const ExpiringRow = ({ expiring_date, point, isLast }: Props) => (
  <View style={[styles.row, !isLast && appStyles.borderBottomSoft]}>
    <Text size14 black style={appStyles.flex1}>
      {printDate(expiring_date) || 'No date'}
    </Text>
    <Text bold size14 black>
      {pointsText(point)}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 52, marginHorizontal: appMetrics.gutter.base },
})
