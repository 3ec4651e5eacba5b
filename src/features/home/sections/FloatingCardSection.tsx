import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { RootNavigation } from '@/data/navigation/root'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { useProfile } from '@/data/queries/useProfile'

import { formatPrice } from '@/helpers/numbers'
import { normalizeBoolean } from '@/helpers/params'
import { BaseTouch } from '@/ui/BaseTouch'
import { Img } from '@/ui/Img'
import { Text } from '@/ui/kit/Text'
import { SvgIcon } from '@/ui/SvgIcon'
import { appColors, appFonts, appMetrics } from '@/ui/theme'

const { softblack, white } = appColors.collection
const { championGradient, racerGradient, riderGradient, starterGradient } = appColors.membershipTierColor
const GRADIENTS: Record<string, typeof starterGradient> = {
  champion: championGradient,
  racer: racerGradient,
  rider: riderGradient,
}

/** Where the person stands in the loyalty programme, and the shortest ways on from there. */
export function FloatingCardSection() {
  const { loyalty_v2_feature, qtrust } = useMdConfig()
  const { data: profile } = useProfile({ withPoint: false })
  const { tier_name: tier = 'Starter', kirava_point: points } = profile?.user_loyalty ?? {}
  const openTier = () =>
    RootNavigation.navigate(normalizeBoolean(loyalty_v2_feature) ? 'TierMembership' : 'TierMembershipOld')

  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Column label="Level Member" onPress={openTier}>
          <LinearGradient
            colors={GRADIENTS[tier.toLowerCase()] ?? starterGradient}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={styles.badge}
          >
            <Text style={styles.badgeText}>{`Level ${tier}`}</Text>
            <SvgIcon name="whiteArrowRight10px" />
          </LinearGradient>
        </Column>
        <Column label="Kirava Poin" onPress={openTier}>
          <View style={styles.points}>
            <SvgIcon name="coinRed" />
            <Text style={styles.value}>{`${formatPrice(points ?? 0, '', '0')} Poin`}</Text>
          </View>
        </Column>
        {normalizeBoolean(qtrust?.isShow) ? (
          <>
            <View style={styles.divider} />
            <BaseTouch style={styles.scan} onPress={() => RootNavigation.navigate('GlobalScanQr')}>
              <SvgIcon name="tilemenuQR" />
              <Text style={styles.scanText}>Scan QR</Text>
            </BaseTouch>
          </>
        ) : null}
      </View>
      <BaseTouch onPress={() => RootNavigation.navigate('Promo_landing')}>
        <LinearGradient colors={championGradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.banner}>
          <Img name="voucher-bonus-orange" style={styles.bannerPicture} resizeMode="contain" />
          <Text style={styles.bannerText}>Klaim rewards voucher menarik disini</Text>
          <SvgIcon name="arrowRightMini" />
        </LinearGradient>
      </BaseTouch>
    </View>
  )
}

const Column = ({ label, onPress, children }: { label: string; onPress: () => void; children: ReactNode }) => (
  <BaseTouch style={styles.column} onPress={onPress}>
    <Text style={styles.label}>{label}</Text>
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
  column: { flex: 1, minHeight: 44, justifyContent: 'center', gap: 4 },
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
  value: { fontFamily: appFonts.family.semibold, fontSize: 14, color: '#333' },
  divider: { width: 1, height: 40, marginHorizontal: 12, backgroundColor: appColors.collection.border },
  scan: { alignItems: 'center', gap: 4, minWidth: 52 },
  scanText: { fontSize: 11, color: '#333' },
  banner: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 40, paddingHorizontal: appMetrics.gutter.base },
  bannerPicture: { width: 20, height: 20 },
  bannerText: { flex: 1, fontFamily: appFonts.family.semibold, fontSize: 12, color: white },
})
