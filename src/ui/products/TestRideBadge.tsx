import { View } from 'react-native'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics } from '@/ui/theme'

const GREEN = appColors.collection.green_v2

/** Says that a test ride can be booked. */
export const TestRideBadge = () => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: appMetrics.gutter.extraSmall }}>
    <Img name="motor" tintColor={GREEN} style={{ width: 16, height: 16 }} />
    <Text medium size9 style={{ color: GREEN }}>
      Tersedia Test Ride
    </Text>
  </View>
)
