import { useIsFocused } from '@react-navigation/native'
import { useRef } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { RootNavigation } from '@/data/navigation/root'
import { isIos } from '@/device/constants'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/telemetry'
import { JOURNEY_PERIODS, JourneySheetContainer, type JourneySheetHandle } from '@/features/games'
import { getTierPosition, tierGradient } from '@/features/membership'
import { GhostPaddingSection } from '@/ui/GhostPaddingSection'
import { Img } from '@/ui/Img'
import { Content } from '@/ui/kit/Content'
import { RefreshControl } from '@/ui/kit/RefreshControl'
import { useInsets } from '@/ui/kit/SafeArea'
import { QRMemberSheet, type QRMemberSheetHandle } from '@/ui/QRMemberSheet'
import { appColors, appMetrics, appStyles } from '@/ui/theme'
import { ButtonJourney, ButtonReferral } from '../components/Banners'
import { ProfileDailyCheckIn } from '../components/ProfileDailyCheckIn'
import { ProfileDetailListener } from '../components/ProfileDetailListener'
import { ProfileMenuList } from '../components/ProfileMenuList'
import { ProfileProgress } from '../components/ProfileProgress'
import { ProfileUserInfo } from '../components/ProfileUserInfo'
import { inviteToJourney } from '../journey'
import { useMainMenu } from '../menus'
import { usePerson } from '../usePerson'

const BACKGROUNDS = ['profileBGStarter', 'profileBGRider', 'profileBGRacer', 'profileBGChampion']

/** The tab about the signed-in person. */
export function Profile() {
  const { data: profile, isFetching, profileQuery } = usePerson({ withPoint: false })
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
          style={[styles.ground, { backgroundColor: tierGradient(tier)[0] }]}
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
  ground: {
    position: 'absolute',
    left: 0,
    top: isIos ? -35 : -40,
    width: screenWidth,
    height: (screenWidth * 165) / 360 + 35,
  },
  content: { gap: gutter.base, paddingHorizontal: gutter.base },
})
