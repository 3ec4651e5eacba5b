import { useNavigation } from '@/data/navigation/useNavigation'
import { customNavigate } from '@/data/navigationHelpers'
import { useResource } from '@/data/queries/useResource'
import { consoleLog } from '@/device/reports/log'
import { NavType } from '@/helpers/enums'

/** Loads the data of the feature. */
export function useBlankAPI(config: { enabled?: boolean } = {}) {
  const { query } = useResource('getProfile', { query: { enabled: true, ...config } })
  return { data: query.data?.data, isLoading: query.isLoading }
}

/** Returns the actions of the feature's screens. */
export function useBlankAction() {
  const navigation = useNavigation()
  return {
    openProfile: () => customNavigate(navigation, { navType: NavType.ADD, nextPage: 'Profile' }),
    someMethod: () => consoleLog('call someMethod'),
  }
}

export function useBlank() {
  const { data: profileData } = useBlankAPI()
  return { profileData, blankAction: useBlankAction() }
}
