import { StyleSheet, View } from 'react-native'
import type { DashboardTrackingOrder } from '@/data/records/motor'
import { GamesButton } from '@/features/games'
import { useMotorTrackingOrder } from '@/features/motor'
import { normalizeToArray } from '@/helpers/lists'
import { appMetrics } from '@/ui/theme'
import { hasNotice } from './BottomInfoStickerSection'

/** The floating button of the games, clear of the notices at the foot of the page. */
export function GamesSection() {
  const { data } = useMotorTrackingOrder()
  const isRaised = normalizeToArray<DashboardTrackingOrder>(data).some(hasNotice)
  return (
    <View style={[styles.place, IS_LOW && styles.small, isRaised && styles.raised]}>
      <GamesButton sheetMax={200} />
    </View>
  )
}

/** On a low screen the button would hide a whole tile. */
const IS_LOW = appMetrics.windowHeight < 700

const styles = StyleSheet.create({
  place: { position: 'absolute', inset: 0, pointerEvents: 'box-none' },
  small: { transform: [{ scale: 0.75 }], transformOrigin: 'bottom right' },
  raised: { bottom: 56 },
})
