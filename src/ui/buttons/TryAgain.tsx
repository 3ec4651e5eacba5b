import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { Text } from '@/ui/kit/Text'

/** Below the reason why something small isn't there. */
export const TryAgain = ({ onPress }: { onPress: () => unknown }) => (
  <BaseTouch onPress={() => void onPress()} hitSlop={12}>
    <Text size14 semibold main>
      Coba Lagi
    </Text>
  </BaseTouch>
)
