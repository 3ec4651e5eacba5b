import { useEffect } from 'react'
import { View } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import { customNavigate } from '@/data/navigationHelpers'
import { NavType } from '@/helpers/enums'

/** An older name of the history in the activity tab. */
export function HistoryDummy({ navigation }: ScreenProps) {
  useEffect(() => {
    customNavigate(navigation, {
      navType: NavType.ADD,
      nextPage: 'Activity',
      nextParams: { mainTabIndex: 1, tabIndex: 1 },
    })
  }, [navigation])
  return <View testID="comp_id_6oyvgu2s" />
}
