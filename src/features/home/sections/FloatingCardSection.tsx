import { useIsFetching } from '@tanstack/react-query'
import { LinearGradient } from 'expo-linear-gradient'
import { useSetAtom } from 'jotai'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { popupSelectQrAtom } from '@/data/atoms'
import { useDashboardState } from '@/data/dashboard'
import { RootNavigation } from '@/data/navigation/root'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { useProfile } from '@/data/queries/useProfile'
import type { ProfileRecord } from '@/data/records/profile'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/telemetry'
import { openMembership, tierGradient, tierMembership, useOrvelpayLink, useOrvelpayState } from '@/features/membership'
import { formatPrice } from '@/helpers/numbers'
import { normalizeBoolean } from '@/helpers/params'
import { BaseTouch } from '@/ui/BaseTouch'
import { Img } from '@/ui/Img'
import { Spinner } from '@/ui/kit/Spinner'
import { Text } from '@/ui/kit/Text'
import { SvgIcon } from '@/ui/SvgIcon'
import { appColors, appFonts, appMetrics } from '@/ui/theme'

const { softblack, white } = appColors.collection
const { championGradient } = appColors.membershipTierColor

/** What the person has, in the wallet and in the loyalty programme, and the shortest ways on from there. */
export function FloatingCardSection() {
  const { qtrust } = useMdConfig()
  const { data: profile } = useProfile({ withPoint: false, alwaysFresh: true })
  const { isConnectOn } = useOrvelpayState()
  const { tier_name, kirava_point } = profile?.user_loyalty ?? {}
  const level = <LevelBadge tier={tier_name || tierMembership.STARTER} />
  const points = <Points value={kirava_point} />

  return (
    <View style={styles.card}>
      <View style={styles.row}>
        {isConnectOn ? (
          <>
            <WalletColumn profile={profile} />
            <View style={styles.divider} />
            <Column testID="floatingCard_tierMembershipWithPoints" onPress={openMembership}>
              {level}
              {points}
            </Column>
          </>
        ) : (
          <>
            <Column
              testID="floatingCard_tierMembership"
              label="Level Member"
              onPress={() => {
                appInsights.userTriggerEvent(ANALYTICS_SCREEN_NAME.buttonMembershipStatusDashboardBar)
                openMembership()
              }}
            >
              {level}
            </Column>
            <Column testID="floatingCard_kiravaPoin" label="Kirava Poin" onPress={openMembership}>
              {points}
            </Column>
          </>
        )}
        <View style={styles.divider} />
        {normalizeBoolean(qtrust?.isShow) ? <Scanner /> : null}
      </View>
      <BaseTouch
        testID="floatingCard_rewardBanner"
        onPress={() => {
          appInsights.userTriggerEvent(ANALYTICS_SCREEN_NAME.buttonVoucherDashboard)
          RootNavigation.navigate('Promo_landing')
        }}
      >
        <LinearGradient colors={championGradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.banner}>
          <Img name="voucher-bonus-orange" style={styles.bannerPicture} resizeMode="contain" />
          <Text style={styles.bannerText}>Klaim rewards voucher menarik disini</Text>
          <SvgIcon name="arrowRightMini" />
        </LinearGradient>
      </BaseTouch>
    </View>
  )
}

/** The balance of a linked wallet, else the way to link one. */
function WalletColumn({ profile }: { profile?: ProfileRecord }) {
  const { connect } = useOrvelpayLink()
  const isLinked = normalizeBoolean(profile?.is_account_connect_orvelpay)
  return (
    <Column
      testID="floatingCard_orvelPay"
      label="Orvelpay"
      icon="iconOrvelPay"
      disabled={isLinked || !profile}
      onPress={connect}
    >
      <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.value, !isLinked && styles.action]}>
        {isLinked ? formatPrice(profile?.account_orvelpay?.balance || 0) : 'Aktifkan'}
      </Text>
    </Column>
  )
}

const LevelBadge = ({ tier }: { tier: string }) => (
  <LinearGradient colors={tierGradient(tier)} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.badge}>
    <Text numberOfLines={1} style={styles.badgeText}>{`Level ${tier}`}</Text>
    <SvgIcon name="whiteArrowRight10px" />
  </LinearGradient>
)

const Points = ({ value }: { value?: number }) => (
  <View style={styles.points}>
    <SvgIcon name="coinRed" />
    <Text numberOfLines={1} adjustsFontSizeToFit style={styles.value}>
      {`${formatPrice(value, '', '0')} Poin`}
    </Text>
  </View>
)

/** Opens the wallet's choice of codes; without payments by QRIS there is only one kind to scan. */
function Scanner() {
  const { isFocusedDashboard } = useDashboardState()
  const { isQrisOn } = useOrvelpayState()
  const setRequest = useSetAtom(popupSelectQrAtom)
  const isLoading = useIsFetching({ queryKey: ['dashboard'] }) > 0
  const open = () => {
    if (!isFocusedDashboard) return
    if (isQrisOn) setRequest((old) => ({ ...old, open: true }))
    else RootNavigation.navigate('GlobalScanQr')
  }
  return (
    <BaseTouch accessibilityLabel="Scan QR" disabled={isLoading} style={styles.scan} onPress={open}>
      {isLoading ? (
        <Spinner size={26} color={appColors.collectionV2.primary.var1} />
      ) : (
        <>
          <SvgIcon name="tilemenuQR" />
          <Text style={styles.scanText}>Scan QR</Text>
        </>
      )}
    </BaseTouch>
  )
}

interface ColumnProps {
  testID: string
  label?: string
  icon?: string
  disabled?: boolean
  onPress: () => void
  children: ReactNode
}

const Column = ({ label, icon, children, ...touch }: ColumnProps) => (
  <BaseTouch {...touch} style={styles.column}>
    {label ? (
      <View style={styles.heading}>
        {icon ? <Img name={icon} style={styles.icon} /> : null}
        <Text style={styles.label}>{label}</Text>
      </View>
    ) : null}
    {children}
  </BaseTouch>
)

const styles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    marginHorizontal: appMetrics.gutter.base,
    borderRadius: appMetrics.rounded.large,
    backgroundColor: white,
    boxShadow: '0 4px 20px rgba(4, 8, 16, 0.10)',
  },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 12, paddingHorizontal: appMetrics.gutter.base },
  column: { flex: 1, minHeight: 52, justifyContent: 'center', gap: 4 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 24 },
  icon: { width: 16, height: 16 },
  label: { fontSize: 12, color: softblack },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    height: 24,
    paddingHorizontal: 10,
    borderRadius: 12,
  },
  badgeText: { fontFamily: appFonts.family.semibold, fontSize: 11, color: white },
  points: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 24 },
  value: { fontFamily: appFonts.family.semibold, fontSize: 14, lineHeight: 24, color: '#333' },
  action: { color: appColors.collection.main },
  divider: { width: 1, height: 40, marginHorizontal: 12, backgroundColor: appColors.collection.border },
  scan: { alignItems: 'center', justifyContent: 'center', gap: 4, width: 52, minHeight: 52 },
  scanText: { fontSize: 11, color: '#333' },
  banner: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 40, paddingHorizontal: appMetrics.gutter.base },
  bannerPicture: { width: 20, height: 20 },
  bannerText: { flex: 1, fontFamily: appFonts.family.semibold, fontSize: 12, color: white },
})
