import { StyleSheet, View } from 'react-native'
import { Button } from '@/ui/buttons/Button'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics, appStyles } from '@/ui/theme'
import type { ProfileSuccessParams } from '../params'

type Props = Omit<ProfileSuccessParams, 'title' | 'description' | 'image' | 'nextNavigation'> & {
  onPressButton: () => void
}

/** The points just earned, if any, the points for the next step, and a button to continue. */
export function ProfilSuccessBenefitCard(props: Props) {
  const { point, pointLabel, nextPoint, nextPointTitle, nextStep, buttonLabel, onPressButton } = props
  return (
    <View style={styles.card}>
      {pointLabel && point ? (
        <View style={[styles.row, styles.earned]}>
          <Text bold black size14 style={appStyles.flex1}>
            {pointLabel}
          </Text>
          <Points amount={point} />
        </View>
      ) : null}
      {nextStep ? (
        <View style={[styles.row, styles.next]}>
          <View style={appStyles.flex1}>
            {nextPointTitle ? (
              <Text bold black size14>
                {nextPointTitle}
              </Text>
            ) : null}
            <Text black size12>
              {nextStep}
            </Text>
          </View>
          <Points amount={nextPoint} />
        </View>
      ) : null}
      <Button full text={buttonLabel} onPress={onPressButton} />
    </View>
  )
}

const Points = ({ amount }: { amount?: number }) => (
  <>
    <Text bold main size14>
      {amount ? `+${amount}` : '0'}
    </Text>
    <Img name="kirava-logo-small" resizeMode="contain" style={styles.logo} />
  </>
)

const { gutter, rounded } = appMetrics
const { success, warning } = appColors.collectionV2.accent

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    gap: gutter.base,
    padding: gutter.base,
    marginTop: gutter.small,
    borderRadius: rounded.large,
    backgroundColor: appColors.collection.white,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gutter.small,
    minHeight: 52,
    padding: 12,
    borderWidth: 1,
    borderRadius: rounded.base,
  },
  earned: { borderColor: success.var1, backgroundColor: success.var2 },
  next: { borderColor: warning.var1, backgroundColor: warning.var2 },
  logo: { width: 64, height: 22 },
})
