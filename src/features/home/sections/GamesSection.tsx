import { View } from 'react-native'
import { GamesButton } from '@/features/games'

/** The floating button of the games. This view has no height: the button floats above it. */
export const GamesSection = () => (
  <View>
    <GamesButton sheetMax={200} />
  </View>
)
