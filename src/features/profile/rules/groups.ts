import type { ProfileFormGroup, ProfileProgressData } from '@/data/records/profileForm'

const SUCCESS_PAGE = 'success_page'

/** The groups in their order, without the entry that only describes the last page. */
export const groupsOf = (data?: ProfileProgressData | null): ProfileFormGroup[] =>
  (data?.profile ?? []).filter(({ title }) => title !== SUCCESS_PAGE)

export const successPageOf = (data?: ProfileProgressData | null) =>
  data?.profile?.find(({ title }) => title === SUCCESS_PAGE)
