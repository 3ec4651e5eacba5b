import { StyleSheet, View } from 'react-native'
import { capitalizeFirstLetter } from '@/helpers/texts'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appMetrics } from '@/ui/theme'

const GOLD = { name: 'gold', icon: 'creditGold', color: '#EA9D2D', backgroundColor: 'rgba(255, 203, 116, 0.2)' }
const GRADES = [
  GOLD,
  { name: 'platinum', icon: 'creditPlatinum', color: '#606267', backgroundColor: 'rgba(212, 214, 211, 0.2)' },
  { name: 'diamond', icon: 'creditDiamond', color: '#0096DC', backgroundColor: 'rgba(4, 189, 229, 0.2)' },
]

/** The grade that the financing company gives the applicant. An unknown grade is shown as the lowest. */
export function GradeBadge({ score }: { score?: string }) {
  const { name, icon, color, backgroundColor } = GRADES.find((level) => level.name === score) ?? GOLD
  return (
    <View style={[styles.badge, { backgroundColor }]}>
      <Img name={icon} resizeMode="contain" style={styles.icon} />
      <Text bold size16 style={{ color }}>
        {capitalizeFirstLetter(name)}
      </Text>
    </View>
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: gutter.small,
    paddingVertical: gutter.small,
    paddingHorizontal: gutter.base,
    borderRadius: 28,
  },
  icon: { width: 32, height: 32 },
})
