import { HAS_CLASSIC_HOME } from '@editions'
import { StyleSheet, View } from 'react-native'
import type { DashboardTrackingOrder } from '@/data/records/motor'
import { GamesButton } from '@/features/games'
import { useMotorTrackingOrderQuery } from '@/features/motor'
import { normalizeToArray } from '@/helpers/lists'
import { appMetrics } from '@/ui/theme'
import { hasNotice } from './BottomInfoStickerSection'

/** The floating button of the games. */
export function GamesSection() {
  const { data } = useMotorTrackingOrderQuery()
  const isRaised = !HAS_CLASSIC_HOME && normalizeToArray<DashboardTrackingOrder>(data).some(hasNotice)
  // Beside a notice it would stand on the quick actions of a low phone, one of which opens the games, too.
  if (isRaised && appMetrics.isLow) return null
  return (
    <View style={[styles.place, isRaised && styles.raised]}>
      <GamesButton sheetMax={200} />
    </View>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', inset: 0, pointerEvents: 'box-none' },
  // It rises from behind the notices at the foot of the page, which the older page doesn't have.
  raised: { bottom: 72 },
})
