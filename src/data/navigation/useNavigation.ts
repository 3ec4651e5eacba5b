import { useNavigation as useAnyNavigation } from '@react-navigation/native'
import type { ScreenNavigation } from '@/data/navigation/feature'

/** The navigation of the page that asks, which knows every other page. */
export const useNavigation = () => useAnyNavigation<ScreenNavigation>()
