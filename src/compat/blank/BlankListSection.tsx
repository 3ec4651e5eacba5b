import { Pressable, View } from 'react-native'
import { Text } from '@/ui/kit/Text'
import { BlankCard } from './BlankCard'
import { useBlank } from './useBlank'

export function BlankListSection() {
  const { profileData, blankAction } = useBlank()
  return (
    <View style={{ gap: 16, padding: 16 }}>
      <Text bold>Blank List Section</Text>
      <Pressable onPress={blankAction.openProfile} accessibilityLabel={profileData?.name}>
        <BlankCard />
      </Pressable>
    </View>
  )
}
