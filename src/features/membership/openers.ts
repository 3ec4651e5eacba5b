import { NAVIGATION_LIST } from '@/data/navigation/list'
import { RootNavigation } from '@/data/navigation/root'
import { store } from '@/data/store'
import { mdConfigSelector } from '@/data/store/selectors'
import { setActiveTierData } from '@/data/store/userAction'
import { normalizeBoolean } from '@/helpers/params'
import type { Tier } from './rules/tiers'

/** The membership page of the programme that this dealer runs. */
export const openMembership = () =>
  RootNavigation.navigate(
    normalizeBoolean(mdConfigSelector.getState(store.getState()).loyalty_v2_feature)
      ? 'TierMembership'
      : 'TierMembershipOld',
  )

export const openKirava = () => RootNavigation.navigate(NAVIGATION_LIST.POINTHISTORY)
export const openKiravaFaq = () => RootNavigation.navigate('KiravaPointHelp')
/** The page of benefits is about the tier that was last looked at. */
export async function openBenefit(tier?: Tier) {
  await setActiveTierData(tier)
  RootNavigation.navigate('MembershipBenefit')
}
export const openDetail = () => RootNavigation.navigate('TierDetail')
