import { useAppSelector } from '@/data/store'
import { useProfile } from './useProfile'

/** The profile; what the phone remembers of it stands there until the answer has come. */
export function usePerson(options?: { alwaysFresh?: boolean }) {
  const kept = useAppSelector(({ userFlow }) => userFlow.profile)
  const { data = kept ?? undefined, ...query } = useProfile({ withPoint: false, ...options })
  return { ...query, data }
}
