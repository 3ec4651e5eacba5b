import { StyleSheet, View } from 'react-native'
import { LocationPicker } from '@/features/location'
import { Boundary } from '@/ui/fallbacks/Boundary'
import { appColors } from '@/ui/theme'
import { PopupBanners } from '../banner/PopupBanners'
import { HomeSkeleton } from '../components/HomeSkeleton'
import { DashboardContent } from '../dashboard/DashboardContent'
import { DashboardQueueManager } from '../dashboard/DashboardQueueManager'
import { useLocationGate } from '../dashboard/useLocationGate'
import { AppHeaderSection } from '../sections/AppHeaderSection'
import { BottomInfoStickerSection } from '../sections/BottomInfoStickerSection'
import { GamesSection } from '../sections/GamesSection'
import { GeolocPrivacyPolicySection } from '../sections/GeolocPrivacyPolicySection'
import { OtherMenuSheet } from '../tiles/OtherMenuSheet'

const OVER_THE_SECTIONS = {
  BottomInfoStickerSection,
  GeolocPrivacyPolicySection,
  GamesSection,
  OtherMenuSheet,
  PopupBanners,
  DashboardQueueManager,
}

/** The first page of whoever is signed in. */
export function DashboardLanding() {
  const locationReady = useLocationGate()
  return (
    <View style={styles.page}>
      <Boundary>
        <AppHeaderSection />
      </Boundary>
      {locationReady ? <DashboardContent /> : <HomeSkeleton />}
      {locationReady
        ? Object.entries(OVER_THE_SECTIONS).map(([name, Part]) => (
            <Boundary key={name}>
              <Part />
            </Boundary>
          ))
        : null}
      <LocationPicker.Sheet />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appColors.collection.verySoftGray2 },
})
