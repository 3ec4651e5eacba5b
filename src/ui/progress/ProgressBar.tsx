import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { appColors } from '@/ui/theme'

interface ProgressBarProps {
  /** From 0 to 1. */
  progress?: number
  style?: StyleProp<ViewStyle>
}

export function ProgressBar({ progress = 0, style }: ProgressBarProps) {
  const share = Math.min(Math.max(progress, 0), 1)
  return (
    <View
      role="progressbar"
      aria-label="Progres"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(share * 100)}
      style={[styles.track, style]}
    >
      <View style={[styles.fill, { width: `${share * 100}%` }]} />
    </View>
  )
}

const styles = StyleSheet.create({
  track: { height: 8, overflow: 'hidden', borderRadius: 4, backgroundColor: appColors.collection.softGray },
  fill: { height: 8, borderRadius: 4, backgroundColor: appColors.collection.main },
})
