import { type ProfileOptions, useProfile } from '@/data/queries/useProfile'
import { useAppSelector } from '@/data/store'

/** The profile; what the phone remembers of it stands there until the answer has come. */
export function usePerson(options?: ProfileOptions) {
  const kept = useAppSelector(({ userFlow }) => userFlow.profile)
  const { data = kept ?? undefined, ...query } = useProfile(options)
  return { ...query, data }
}
