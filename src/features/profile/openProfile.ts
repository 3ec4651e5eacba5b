import { RootNavigation } from '@/data/navigation/root'
import { profileProgressState } from './api/progress'
import { groupsOf } from './rules/groups'

interface Options {
  /** The group to begin with. */
  tabIndex?: number
  /** To change something: where there is no profile form, the older editor opens in place of the older page. */
  edit?: boolean
}

/** Opens the person's data: the profile form, or the older pages where the backend has none. */
export function openProfile({ tabIndex = 0, edit }: Options = {}): void {
  const form = profileProgressState()
  const isKnown = form?.status === 'success' || form?.status === 'error'
  if (!isKnown || groupsOf(form.data?.data).length) RootNavigation.navigate('ProfileDetailV3', { tabIndex })
  else RootNavigation.navigate(edit ? 'ProfileEdit' : 'ProfileDetail', { isCdb: false })
}
