import { StyleSheet, View } from 'react-native'
import type { ProfileRecord } from '@/data/records/profile/profile'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics, appStyles } from '@/ui/theme'
import { getTierPosition, tierMembership } from '../rules/tiers'

const LEVELS = Object.values(tierMembership)

/** The membership card of the older programme. */
export function MemberCard({ rank, name, referral_code }: Partial<ProfileRecord>) {
  const level = rank?.level
  const tierName = LEVELS[getTierPosition(level) - 1] as string
  return (
    <Img
      background
      name={`card-background-level-${tierName.toLowerCase()}`}
      style={styles.card}
      imageStyle={styles.background}
    >
      <View style={styles.top}>
        {level ? <Img name={`icon${tierName}`} resizeMode="contain" style={styles.icon} /> : null}
        <Text white size14 style={appStyles.flex1}>
          {'Level '}
          <Text bold white>
            {level || '-'}
          </Text>
        </Text>
        <Img name="logo-velmo-white" resizeMode="contain" style={styles.logo} />
      </View>
      <Text bold white size16 numberOfLines={1}>
        {name || '-'}
      </Text>
      <Text white size12>
        {referral_code || '-'}
      </Text>
    </Img>
  )
}

const { gutter, rounded, screenWidth } = appMetrics

const styles = StyleSheet.create({
  card: {
    width: screenWidth - 2 * gutter.base,
    height: screenWidth * 0.55,
    padding: gutter.base,
    borderRadius: rounded.large,
    backgroundColor: appColors.membershipTierColor.starter,
  },
  background: { borderRadius: rounded.large },
  top: { flex: 1, flexDirection: 'row', alignItems: 'flex-start', gap: gutter.small },
  icon: { width: 24, height: 24 },
  logo: { width: 96, height: 40 },
})
