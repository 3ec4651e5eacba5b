import { StyleSheet, View } from 'react-native'
import { moderateScale } from '@/device/screen/scale'
import { newFormatCurr } from '@/helpers/numbers'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics } from '@/ui/theme'

/** What a guess costs, and what a right one brings. */
export const Stakes = ({ given = 0, won = 0 }: { given?: number; won?: number }) => (
  <Img background name="backgroundZiruzReward" resizeMode="cover" style={styles.panel} imageStyle={styles.ground}>
    <Points label="TUKAR" colour={gray} points={given} />
    <Text bold white style={styles.arrows}>
      »
    </Text>
    <Points label="MENANGKAN" colour={main} points={won} />
  </Img>
)

const Points = ({ label, colour, points }: { label: string; colour: string; points: number }) => (
  <View style={styles.column}>
    <View style={[styles.chip, { backgroundColor: colour }]}>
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
const { main, softblack: gray, green_v3: FIELD } = appColors.collection

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    height: moderateScale(176),
    paddingHorizontal: gutter.small,
    overflow: 'hidden',
    borderRadius: rounded.large,
    backgroundColor: FIELD,
  },
  ground: { borderRadius: rounded.large },
  column: { flex: 1, alignItems: 'center', gap: gutter.extraSmall },
  chip: { paddingHorizontal: 12, paddingVertical: gutter.extraSmall, borderRadius: rounded.large },
  number: { fontSize: 32 },
  arrows: { fontSize: 40 },
})
