import { Platform } from 'react-native'
import { useInsets } from '@/ui/kit/SafeArea'
import { appMetrics } from '@/ui/theme'

/**
 * The one height of every sheet of the picker: a list takes the place of the fields without a jump. In percent, for
 * above a keyboard there is less room, and the title would lie under the clock.
 */
export function useSnapPoints() {
  const { top } = useInsets()
  return [Platform.OS === 'android' ? `${100 - (100 * top) / appMetrics.windowHeight}%` : '94%']
}
