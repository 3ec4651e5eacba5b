import { useIsFocused } from '@react-navigation/native'
import { useRef } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { RootNavigation } from '@/data/navigation/root'
import { useCachedProfile } from '@/data/queries/useCachedProfile'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'
import { isIos } from '@/device/system/constants'
import { JOURNEY_PERIODS, JourneySheetContainer, type JourneySheetHandle } from '@/features/games'
import { getTierPosition, tierGradient } from '@/features/membership'
import { Content } from '@/ui/kit/Content'
import { useInsets } from '@/ui/kit/SafeArea'
import { GhostPaddingSection } from '@/ui/layout/GhostPaddingSection'
import { Img } from '@/ui/pictures/Img'
import { QRMemberSheet, type QRMemberSheetHandle } from '@/ui/qr/QRMemberSheet'
import { RefreshControl } from '@/ui/scrolling/RefreshControl'
import { appColors, appMetrics, appStyles } from '@/ui/theme'
import { ProfileDetailListener } from '../progress/ProfileDetailListener'
import { ProfileProgress } from '../progress/ProfileProgress'
import { ButtonJourney, ButtonReferral } from '../tab/Banners'
import { inviteToJourney } from '../tab/journey'
import { useMainMenu } from '../tab/menus'
import { ProfileDailyCheckIn } from '../tab/ProfileDailyCheckIn'
import { ProfileMenuList } from '../tab/ProfileMenuList'
import { ProfileUserInfo } from '../tab/ProfileUserInfo'

const BACKGROUNDS = ['profileBGStarter', 'profileBGRider', 'profileBGRacer', 'profileBGChampion']

/** The profile tab. */
export function Profile() {
  const { data: profile, isFetching, profileQuery } = useCachedProfile()
  const mainMenuList = useMainMenu()
  const qrSheet = useRef<QRMemberSheetHandle>(null)
  const journeySheet = useRef<JourneySheetHandle>(null)
  const { top } = useInsets()
  const isFocused = useIsFocused()
  const tier = profile?.user_loyalty?.tier_name ?? 'Starter'

  return (
    <View style={styles.page}>
      {isFocused ? <StatusBar barStyle="light-content" backgroundColor={tierGradient(tier)[0]} /> : null}
      <Content
        refreshControl={<RefreshControl refreshing={isFetching} onRefresh={() => void profileQuery.refetch()} />}
        contentContainerStyle={[styles.content, { paddingTop: top + appMetrics.gutter.extraLarge }]}
      >
        <Img
          name={BACKGROUNDS[getTierPosition(tier) - 1]}
          resizeMode="cover"
          style={[styles.background, { backgroundColor: tierGradient(tier)[0] }]}
        />
        <ProfileUserInfo
          onPressQr={() => qrSheet.current?.open()}
          onPressPoint={() => RootNavigation.navigate('PointHistory')}
        />
        <ProfileProgress />
        <ProfileDailyCheckIn />
        <ButtonJourney
          onPress={() => {
            appInsights.userTriggerEvent(ANALYTICS_SCREEN_NAME.wrappedYearlyviaProfilePage)
            inviteToJourney(() => journeySheet.current?.open())
          }}
        />
        <ButtonReferral
          onPress={() => RootNavigation.navigate('ProfileReferal', { referral_code: profile?.referral_code })}
        />
        <ProfileMenuList listData={mainMenuList} />
        <GhostPaddingSection />
      </Content>
      <QRMemberSheet
        ref={qrSheet}
        value={profile?.qr_membership_value ?? ''}
        colors={tierGradient(tier)}
        tier={tier}
        name={profile?.name ?? ''}
        paddingBottom={120}
        onPressBtn={() => qrSheet.current?.close()}
      />
      <JourneySheetContainer ref={journeySheet} listMenu={JOURNEY_PERIODS} />
      <ProfileDetailListener />
    </View>
  )
}

const { gutter, screenWidth } = appMetrics

const styles = StyleSheet.create({
  page: { ...appStyles.flex1, backgroundColor: appColors.collection.verySoftGray },
  background: {
    position: 'absolute',
    left: 0,
    top: isIos ? -35 : -40,
    width: screenWidth,
    height: (screenWidth * 165) / 360 + 35,
  },
  content: { gap: gutter.base, paddingHorizontal: gutter.base },
})
