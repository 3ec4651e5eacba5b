import { StyleSheet, View } from 'react-native'
import { pointsText } from '@/helpers/numbers'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

/** Shows the price of a deal in points, marked as the selected payment method. There is no other. */
export const PointsBox = ({ price }: { price: number }) => (
  <View style={styles.box}>
    <SvgIcon name="iconPoinGray" size={24} />
    <Text bold size16 black>
      {pointsText(price)}
    </Text>
    <View style={styles.tick}>
      <SvgIcon name="iconSelectedTime" size={22} />
    </View>
  </View>
)

const { gutter, screenWidth } = appMetrics
const { main } = appColors.collection

const styles = StyleSheet.create({
  box: {
    ...appStyles.card,
    width: screenWidth / 2,
    alignSelf: 'center',
    alignItems: 'center',
    gap: gutter.extraSmall,
    padding: gutter.base,
    borderWidth: 1,
    borderColor: main,
  },
  tick: { position: 'absolute', top: -10, right: -10 },
})
