import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ScreenNavigation, ScreenProps } from '@/data/navigation/feature'
import type { TrackingOrderRecord } from '@/data/records/tracking'
import { trackerStatuses } from '@/features/activity'
import { useNeeded } from '@/features/motor'
import { FoldabSegmentV2 } from '@/ui/FoldabSegmentV2'
import { Text } from '@/ui/kit/Text'
import { BaseTemplate } from '@/ui/templates/BaseTemplate'
import { appMetrics } from '@/ui/theme'
import type { TrackedOrdersParams } from '../params'
import { dateOf } from './dates'
import { Box, Field } from './sections'
import { stepsOnce } from './steps'
import { TrackingMotorDetailStatus } from './TrackingMotorDetailStatus'
import { TrackingMotorDetailTimeline } from './TrackingMotorDetailTimeline'

/** All motorcycles of an order letter, with how far each has come. */
export function TrackingMotorDetailOffline({ navigation, route }: ScreenProps<TrackedOrdersParams>) {
  const [orders] = useState(route.params?.data ?? [])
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

function Unit({ order, navigation }: { order: TrackingOrderRecord; navigation: ScreenNavigation }) {
  const lines = trackerStatuses(order.tracker)
  const { enable_tracking, delivery_tracking, estimated_delivery_date, estimated_time_arrival } = order
  return (
    <View style={styles.unit}>
      <Box>
        <Text bold size13 black role="heading">
          Detail Motor
        </Text>
        <View>
          <Field label="Tipe Motor" value={order.motor_type} />
          <Field label="No. Mesin" value={order.engine_number} />
          <Field label="Estimasi Pengiriman" value={dateOf(estimated_delivery_date, 'DD MMMM YYYY') ?? '-'} />
        </View>
      </Box>
      <Box>
        <TrackingMotorDetailStatus data={stepsOnce(lines)} />
        <FoldabSegmentV2 title="Detail Status Pesanan" titleStyle={styles.fold}>
          <TrackingMotorDetailTimeline
            data={lines}
            navigation={navigation}
            {...{ enable_tracking, delivery_tracking, estimated_delivery_date, estimated_time_arrival }}
          />
        </FoldabSegmentV2>
      </Box>
    </View>
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({
  page: { gap: gutter.large, padding: gutter.base },
  unit: { gap: gutter.small },
  fold: { fontSize: 13 },
})
