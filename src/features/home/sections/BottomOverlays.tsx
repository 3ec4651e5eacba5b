import { StyleSheet, View } from 'react-native'
import type { DashboardTrackingOrder } from '@/data/records/motor'
import { useMotorTrackingOrderQuery } from '@/features/motor'
import { normalizeToArray } from '@/helpers/lists'
import { Boundary } from '@/ui/fallbacks/Boundary'
import { appMetrics } from '@/ui/theme'
import { BottomInfoStickerSection, hasNotice } from './BottomInfoStickerSection'
import { GamesSection } from './GamesSection'

/** What lies over the bottom of the home page: the notices about registration papers, and the games button above them. */
export function BottomOverlays() {
  const { data } = useMotorTrackingOrderQuery()
  const hasNotices = normalizeToArray<DashboardTrackingOrder>(data).some(hasNotice)
  // On a low screen with a notice, the button would cover the tiles. One of the tiles opens the games too.
  const hasGamesButton = !hasNotices || !appMetrics.isLow
  return (
    <View style={styles.container}>
      <Boundary>{hasGamesButton ? <GamesSection /> : null}</Boundary>
      <Boundary>
        <BottomInfoStickerSection />
      </Boundary>
    </View>
  )
}

const styles = StyleSheet.create({
  container: { position: 'absolute', right: 0, bottom: 0, left: 0, pointerEvents: 'box-none' },
})
