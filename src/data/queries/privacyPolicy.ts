import { useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'

/** The privacy notice in force, or an earlier version of it. */
export const usePrivacyPolicyQuery = ({ version, enabled }: { version?: number | string; enabled?: boolean } = {}) =>
  useQuery({
    queryKey: ['privacyPolicy', version ?? 'present'],
    queryFn: () => FETCH.getPrivacyPolicyContent({}, version ? { ver: version } : {}),
    enabled,
  })
