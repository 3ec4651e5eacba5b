import { View } from 'react-native'
import { appColors } from '@/ui/theme'

/** Where the navigator waits while the app finds out which page comes first. */
export const BlankPage = () => <View style={{ flex: 1, backgroundColor: appColors.collection.white }} />
