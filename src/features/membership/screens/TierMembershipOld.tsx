import { useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { useProfile } from '@/data/queries/useProfile'
import { VoucherRecommendSection } from '@/features/voucher'
import { LoadFailed } from '@/ui/fallbacks/LoadFailed'
import { AppHeader } from '@/ui/headers/AppHeader'
import { useInsets } from '@/ui/kit/SafeArea'
import { nativeDriver } from '@/ui/motion/animation'
import { PageFrame } from '@/ui/pages/PageFrame'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics } from '@/ui/theme'
import { useRefetchPointsOnFocus } from '../api/points'
import { Card } from '../components/Card'
import { KiravaOnboardSectionOld } from '../tiers/KiravaOnboardSection'
import { MemberCard } from '../tiers/MemberCard'
import { MembershipProgressSectionOld } from '../tiers/MembershipProgressSectionOld'
import { useMembershipOld } from '../tiers/useMembership'

const HEADER_OPTIONS = { back: true, title: 'Membership' }

/** The membership page of the older programme, which counts the points of one calendar year. */
export function TierMembershipOld() {
  const { tierLists, currentTier, nextTier, profile, pointOld, error, retry } = useMembershipOld()
  const { pointConverted } = useProfile()
  const { top } = useInsets()
  const [scrollY] = useState(() => new Animated.Value(0))
  useRefetchPointsOnFocus()

  return (
    <PageFrame bottom={false} style={styles.page}>
      <Animated.ScrollView
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
          useNativeDriver: nativeDriver,
        })}
        contentContainerStyle={styles.body}
      >
        <Img background name="profileBG" style={[styles.header, { paddingTop: top + BAR_HEIGHT }]}>
          <View style={styles.darkOverlay} />
          <MemberCard {...profile} />
        </Img>
        <View style={styles.sections}>
          {error ? (
            <Card>
              <LoadFailed error={error} onRetry={retry} style={styles.failed} />
            </Card>
          ) : (
            <MembershipProgressSectionOld {...{ tierLists, currentTier, nextTier, profile }} />
          )}
          <KiravaOnboardSectionOld point={pointOld} rupiahValue={pointConverted?.formatted_user_converted_points} />
          <VoucherRecommendSection title="Tukar poin-mu yuk!" style={styles.vouchers} />
        </View>
      </Animated.ScrollView>
      <View style={styles.bar}>
        <Animated.View style={[styles.barBackground, { opacity: scrollY.interpolate(FADE) }]} />
        <AppHeader {...HEADER_OPTIONS} transparent />
      </View>
    </PageFrame>
  )
}

const FADE: Animated.InterpolationConfigType = { inputRange: [0, 100], outputRange: [0, 1], extrapolate: 'clamp' }
const BAR_HEIGHT = 56
/** How far the first card reaches up into the picture. */
const OVERLAP = 56
const { gutter } = appMetrics

const styles = StyleSheet.create({
  page: { backgroundColor: appColors.collection.darkWhite },
  body: { paddingBottom: gutter.extraLarge },
  header: {
    alignItems: 'center',
    paddingBottom: gutter.base + OVERLAP,
    overflow: 'hidden',
    backgroundColor: appColors.collection.main,
  },
  darkOverlay: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.45)' },
  sections: { gap: gutter.base, marginTop: -OVERLAP },
  vouchers: { marginHorizontal: gutter.base },
  failed: { minHeight: 0 },
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
  barBackground: { ...StyleSheet.absoluteFill, backgroundColor: appColors.collection.main },
})
