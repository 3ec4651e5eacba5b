import { StyleSheet, View } from 'react-native'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { appColors } from '@/ui/theme'

/** A pin whose tip marks the middle of a map. Touches go through to the map. */
export const MapPin = () => (
  <View style={styles.middle}>
    <View style={styles.pin}>
      <SvgIcon name="emergencyLocationIcon" />
      <View style={styles.dot} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  middle: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  pin: { alignItems: 'center', marginBottom: 45 },
  dot: {
    position: 'absolute',
    top: 13,
    width: 12,
    height: 12,
    borderRadius: 6,
    backgroundColor: appColors.collection.white,
  },
})
