import { View } from 'react-native'
import { appColors, appMetrics } from '@/ui/theme'

const HEIGHT = 260
const DIAMETER = appMetrics.windowWidth * 1.7

/** The red band with an arched lower edge behind the top of a page. */
export function TopRounded() {
  return (
    <View
      testID="comp_id_mrkb20ga"
      style={{
        position: 'absolute',
        top: 0,
        width: appMetrics.windowWidth,
        height: HEIGHT,
        overflow: 'hidden',
        pointerEvents: 'none',
      }}
    >
      <View
        style={{
          position: 'absolute',
          bottom: 0,
          left: -DIAMETER / 5,
          width: DIAMETER,
          height: DIAMETER,
          borderRadius: DIAMETER / 2,
          backgroundColor: appColors.collection.main,
        }}
      />
    </View>
  )
}
