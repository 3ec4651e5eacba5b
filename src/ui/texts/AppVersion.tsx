import { Pressable } from 'react-native'
import { appVersioning } from '@/device/system/build'
import { Text } from '@/ui/kit/Text'

export function AppVersion({ onPress }: { onPress?: () => void }) {
  return (
    <Pressable onPress={onPress} accessible={!!onPress} tabIndex={onPress ? 0 : -1}>
      <Text size12 center gray regular>
        {appVersioning()}
      </Text>
    </Pressable>
  )
}
