import { RootNavigation } from '@/data/navigation/root'
import type { FooterButton } from '@/ui/pages/types'

/** Opens the emergency numbers, which help without a network or a location, too. */
export const CALL_BUTTON: FooterButton = {
  text: 'Telepon Darurat',
  full: true,
  bordered: true,
  onPress: () => RootNavigation.navigate('EmergencyCall'),
}
