import { View } from 'react-native'
import type { ScreenNavigation } from '@/data/navigation/feature'
import type { TrackingOrderRecord } from '@/data/records/tracking'
import { trackerStatuses } from '@/features/activity'
import { Text } from '@/ui/kit/Text'
import { FoldabSegmentV2 } from '@/ui/lists/FoldabSegmentV2'
import { formatIfDate } from './dates'
import { Field } from './sections'
import { firstLinePerStep } from './steps'
import { TrackingMotorDetailStatus } from './TrackingMotorDetailStatus'
import { TrackingMotorDetailTimeline } from './TrackingMotorDetailTimeline'

// Sections about one of the motorcycles in an order (SPK)

export const TrackedMotorInfo = ({ motor_type, engine_number, estimated_delivery_date }: TrackingOrderRecord) => (
  <>
    <Text bold size13 black role="heading">
      Detail Motor
    </Text>
    <View>
      <Field label="Tipe Motor" value={motor_type || '-'} />
      <Field label="No. Mesin" value={engine_number || '-'} />
      <Field label="Estimasi Pengiriman" value={formatIfDate(estimated_delivery_date, 'DD MMMM YYYY') ?? '-'} />
    </View>
  </>
)

export function TrackedMotorProgress({
  order,
  navigation,
}: {
  order: TrackingOrderRecord
  navigation: ScreenNavigation
}) {
  const statusLines = trackerStatuses(order.tracker)
  const { enable_tracking, delivery_tracking, estimated_delivery_date, estimated_time_arrival } = order
  return (
    <>
      <TrackingMotorDetailStatus data={firstLinePerStep(statusLines)} />
      <FoldabSegmentV2 title="Detail Status Pesanan" titleStyle={{ fontSize: 13 }}>
        <TrackingMotorDetailTimeline
          data={statusLines}
          navigation={navigation}
          {...{ enable_tracking, delivery_tracking, estimated_delivery_date, estimated_time_arrival }}
        />
      </FoldabSegmentV2>
    </>
  )
}
