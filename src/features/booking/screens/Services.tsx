import { useFocusEffect } from '@react-navigation/native'
import type { ScreenProps } from '@/data/navigation/feature'
import { servicesAction } from '@/data/store/actions'

/** The tab has no page of its own: whoever is sent here gets the choice of a motorcycle, over the home page. */
export function Services({ navigation }: ScreenProps) {
  useFocusEffect(() => {
    navigation.navigate('Landing')
    servicesAction.show()
  })
  return null
}
