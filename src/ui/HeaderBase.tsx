import { View } from 'react-native'
import { Text } from '@/ui/kit/Text'
import type { AppHeaderProps } from './AppHeader.types'

export function HeaderBase({ title, customTitle }: AppHeaderProps) {
  return <View>{customTitle ?? <Text>{title}</Text>}</View>
}
