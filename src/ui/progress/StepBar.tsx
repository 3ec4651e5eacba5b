import { StyleSheet, View } from 'react-native'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics } from '@/ui/theme'

interface StepBarProps {
  currentStep?: number
  totalStep?: number
  backgroundColor?: string
  barBackgroundColor?: string
}

const WIDTH = appMetrics.windowWidth - 2 * appMetrics.gutter.extraLarge

export function StepBar({
  currentStep = 1,
  totalStep = 3,
  backgroundColor = appColors.collection.verySoftGray,
  barBackgroundColor = appColors.collection.white,
}: StepBarProps) {
  return (
    <View testID="comp_id_h6v9sb2e" style={[styles.block, { backgroundColor }]}>
      <Text semibold>{`${currentStep}/${totalStep}`}</Text>
      <View
        role="progressbar"
        aria-label="Langkah"
        aria-valuemin={0}
        aria-valuemax={totalStep}
        aria-valuenow={currentStep}
        style={[styles.track, { backgroundColor: barBackgroundColor }]}
      >
        <View style={[styles.fill, { width: (currentStep / totalStep) * WIDTH }]} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', paddingVertical: appMetrics.gutter.small },
  track: { width: WIDTH, height: 8, marginVertical: 4, overflow: 'hidden', borderRadius: 4 },
  fill: { height: 8, borderRadius: 4, backgroundColor: appColors.collection.main },
})
