import { Platform } from 'react-native'
import { useInsets } from '@/ui/kit/SafeArea'
import { appMetrics } from '@/ui/theme'

/** The one height of every sheet of the picker: a list takes the place of the fields without a jump. */
export function useSnapPoints() {
  const { top } = useInsets()
  return Platform.OS === 'android' ? [appMetrics.windowHeight - top] : ['94%']
}
