import { Platform } from 'react-native'
import { useInsets } from '@/ui/kit/SafeArea'
import { appMetrics } from '@/ui/theme'

const { windowHeight } = appMetrics

/** The one height of every sheet of the picker: a list takes the place of the fields without a jump. */
export const snapPoints = [Platform.OS === 'android' ? windowHeight : windowHeight * 0.94]

/** The same, clear of the status bar. */
export function useSnapPoints() {
  const { top } = useInsets()
  return snapPoints.map((height) => Math.min(height, windowHeight - top))
}
