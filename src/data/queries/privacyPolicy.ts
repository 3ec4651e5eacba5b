import { useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import type { PrivacyPolicyDocument } from '@/data/records/profile/privacy'
import { dataOrNone } from '@/data/services/answer'

const NONE = 'Belum ada kebijakan privasi.'

/** Not every dealer has a notice. People agree all the same, to none of its versions. */
async function readNotice(version?: number | string): Promise<PrivacyPolicyDocument> {
  const notice = await dataOrNone(FETCH.getPrivacyPolicyContent({}, version ? { ver: version } : {}))
  return { privacy_policy: notice?.privacy_policy || NONE, version: notice?.version ?? '' }
}

/** The privacy notice in force, or an earlier version of it. */
export const usePrivacyPolicyQuery = ({ version, enabled }: { version?: number | string; enabled?: boolean } = {}) =>
  useQuery({
    queryKey: ['privacyPolicy', version ?? 'present'],
    queryFn: () => readNotice(version),
    enabled,
  })
