import { StyleSheet, View } from 'react-native'
import { moderateScale } from '@/device/screen/scale'
import { newFormatCurr } from '@/helpers/numbers'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics } from '@/ui/theme'

/** Shows how many points a guess costs, and how many a correct one wins. */
export const Stakes = ({ stake = 0, prize = 0 }: { stake?: number; prize?: number }) => (
  <Img background name="backgroundZiruzReward" resizeMode="cover" style={styles.panel} imageStyle={styles.background}>
    <Points label="TUKAR" color={gray} points={stake} />
    <Text bold white style={styles.arrows}>
      »
    </Text>
    <Points label="MENANGKAN" color={main} points={prize} />
  </Img>
)

const Points = ({ label, color, points }: { label: string; color: string; points: number }) => (
  <View style={styles.column}>
    <View style={[styles.chip, { backgroundColor: color }]}>
      <Text bold size11 white>
        {label}
      </Text>
    </View>
    <Text bold white style={styles.number}>
      {newFormatCurr(points)}
    </Text>
    <Text semibold size13 white>
      Poin
    </Text>
  </View>
)

const { gutter, rounded } = appMetrics
const { main, softblack: gray, green_v3: green } = appColors.collection

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    height: moderateScale(176),
    paddingHorizontal: gutter.small,
    overflow: 'hidden',
    borderRadius: rounded.large,
    backgroundColor: green,
  },
  background: { borderRadius: rounded.large },
  column: { flex: 1, alignItems: 'center', gap: gutter.extraSmall },
  chip: { paddingHorizontal: 12, paddingVertical: gutter.extraSmall, borderRadius: rounded.large },
  number: { fontSize: 32 },
  arrows: { fontSize: 40 },
})
