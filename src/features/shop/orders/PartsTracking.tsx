import { StyleSheet, View } from 'react-native'
import type { PartsTracking } from '@/data/records/orders'
import { TrackingH3Status } from '@/helpers/enums'
import { CardWideSkeleton } from '@/ui/CardWideSkeleton'
import { Text } from '@/ui/kit/Text'
import { TrackingSteps } from '@/ui/TrackingSteps'
import { appColors, appStyles } from '@/ui/theme'

const { WAITING, DELIVERY_PROCESS, READY_PICKUP, TRACKING_DONE } = TrackingH3Status

const PASSED = [
  { id: DELIVERY_PROCESS, icon: 'iconStepIndentStatus', label: 'Status\nStok', active: true },
  { id: READY_PICKUP, icon: 'iconStepDeliveryStatus', label: 'Status\nPengiriman', active: true },
  { id: TRACKING_DONE, icon: 'iconStepDocumentStatus', label: 'Status\nPenerimaan', active: true },
]
const NEXT = { id: WAITING, icon: 'iconStepWaiting', label: 'Menunggu\nstatus terbaru', active: false, turning: true }

/** What has been reached, and the wait for what comes next. */
export function stepsOf(status?: TrackingH3Status) {
  const reached = PASSED.filter(({ id }) => typeof status === 'number' && status <= TRACKING_DONE && id <= status)
  return reached.length === PASSED.length ? reached : [...reached, NEXT]
}

interface StatusProps {
  dataItem?: PartsTracking | null
  isLoading?: boolean
}

/** The steps of a part on its way to the buyer. */
export const TrackingH3DetailStatus = ({ dataItem, isLoading }: StatusProps) =>
  isLoading ? (
    <CardWideSkeleton />
  ) : (
    <TrackingSteps
      testID="composeArrayDataStep_id_7ar64kyn"
      stepTestID="composeArrayDataStep_id_tr3loqn8"
      steps={stepsOf(dataItem?.current_status)}
    />
  )

/** Everything that was told of it so far, the oldest first. */
export function TrackingH3DetailTimeline({ dataItem }: { dataItem: PartsTracking }) {
  const { current_status: status, tracking_update } = dataItem
  const isAwaited = status !== undefined && status < TRACKING_DONE
  const lines = (tracking_update ?? []).map(String)
  return (
    <View>
      <Text bold size12 black role="heading" style={styles.heading}>
        Detail Status Pesanan
      </Text>
      {lines.map((text, at) => (
        <Line
          // biome-ignore lint/suspicious/noArrayIndexKey: the same may be told twice
          key={at}
          text={text}
          below={at + 1 < lines.length ? orange_v2 : isAwaited && status !== WAITING ? newGray : undefined}
        />
      ))}
      {isAwaited ? (
        <View testID="trackingTimeline_id_586c0l4t">
          <Line text="Menunggu Status terbaru" isAwaited />
        </View>
      ) : null}
    </View>
  )
}

const Line = ({ text, below, isAwaited }: { text: string; below?: string; isAwaited?: boolean }) => (
  <View style={styles.line}>
    {below ? <View style={[styles.thread, { backgroundColor: below }]} /> : null}
    <View style={[styles.dot, { backgroundColor: isAwaited ? gray : orange }]} />
    <Text regular size13 black={!isAwaited} gray={isAwaited} style={appStyles.flex1}>
      {text}
    </Text>
  </View>
)

const { gray, newGray, orange, orange_v2 } = appColors.collection
const DOT = 8
/** Of a text's first line. */
const MIDDLE = 10

const styles = StyleSheet.create({
  heading: { marginBottom: 12 },
  line: { flexDirection: 'row', gap: 12, paddingBottom: 12 },
  dot: { width: DOT, height: DOT, marginTop: MIDDLE - DOT / 2, borderRadius: DOT / 2 },
  thread: { position: 'absolute', top: MIDDLE, bottom: -MIDDLE, left: DOT / 2 - 1, width: 2 },
})
