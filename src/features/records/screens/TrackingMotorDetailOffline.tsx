import { StyleSheet, View } from 'react-native'
import { useNeeded } from '@/data/hooks/useNeeded'
import type { ScreenNavigation, ScreenProps } from '@/data/navigation/feature'
import type { TrackingOrderRecord } from '@/data/records/tracking'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { appMetrics } from '@/ui/theme'
import { useLetterQuery } from '../api/tracking'
import type { TrackedOrdersParams } from '../params'
import { Box } from '../tracking/sections'
import { UnitFacts, UnitProgress } from '../tracking/unit'

/** All motorcycles of an order letter, with how far each has come. */
export function TrackingMotorDetailOffline({ navigation, route }: ScreenProps<TrackedOrdersParams>) {
  const found: TrackingOrderRecord[] = route.params?.data ?? []
  const orders: TrackingOrderRecord[] = useLetterQuery(found[0]?.no_spk).data ?? found
  useNeeded(navigation, orders.length)
  return (
    <BaseTemplate darkWhite scrolling headerOptions={{ title: 'Detail Motor', back: true }}>
      <View style={styles.page}>
        {orders.map((order, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: motorcycles of one letter may be alike
          <Unit key={at} order={order} navigation={navigation} />
        ))}
      </View>
    </BaseTemplate>
  )
}

const Unit = ({ order, navigation }: { order: TrackingOrderRecord; navigation: ScreenNavigation }) => (
  <View style={styles.unit}>
    <Box>
      <UnitFacts {...order} />
    </Box>
    <Box>
      <UnitProgress order={order} navigation={navigation} />
    </Box>
  </View>
)

const { gutter } = appMetrics

const styles = StyleSheet.create({
  page: { gap: gutter.large, padding: gutter.base },
  unit: { gap: gutter.small },
})
