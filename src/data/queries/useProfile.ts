import { queryOptions, useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import { LIVE, lookNow } from '@/data/queries/queryClient'
import type { ProfileRecord } from '@/data/records/profile/profile'
import type { Reply } from '@/data/records/reply'
import { found } from '@/data/services/answer'
import { useAppSelector } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { useAuthRedux } from './useAuthRedux'
import { useOwnQuery } from './useOwnQuery'

export const PROFILE_QUERY_KEY = ['dashboard', 'profile'] as const
/** Whatever changes with the person's points. */
export const POINTS_KEY = ['points'] as const

interface ProfileQueryOptions {
  enabled?: boolean
  /** Ask again every time a screen that uses it opens. */
  alwaysFresh?: boolean
  /** Also for somebody whose sign-in still waits for a PIN. */
  whileSigningIn?: boolean
}

const PROFILE = {
  queryKey: PROFILE_QUERY_KEY,
  queryFn: () => found(FETCH.getProfile({ requestName: 'profile', saveToredux: true })),
  meta: { ...LIVE.meta, keep: ({ data }: Reply<ProfileRecord>) => data && userAction.setProfile(data) },
}

/** The signed-in person's profile; each answer also goes to the `fetch` entry "profile". */
export function useProfileQuery({ enabled = true, alwaysFresh, whileSigningIn }: ProfileQueryOptions = {}) {
  const { isLogin } = useAuthRedux()
  const isSigningIn = useAppSelector(({ userFlow }) => Boolean(userFlow.isTokenPending))
  return useQuery({
    ...PROFILE,
    enabled: (isLogin || (!!whileSigningIn && isSigningIn)) && enabled,
    ...(alwaysFresh && { staleTime: 0 }),
  })
}

/** For whoever goes on with the changed profile: settles once it is there, or can't be had. */
export const renewProfile = () => lookNow(PROFILE).catch(() => undefined)

const PROFILE_FORM = queryOptions({
  queryKey: ['profileWithForm'],
  queryFn: () => FETCH.getProfileWithFormV2({ requestName: 'profileWithForm', saveToredux: true }),
})

export const useProfileFormQuery = ({ enabled = true }: ProfileQueryOptions = {}) =>
  useOwnQuery({ ...PROFILE_FORM, enabled })
export const lookAtOlderForm = async () => (await lookNow(PROFILE_FORM)).data?.data.form ?? []

/** What the person's points are worth, as text. */
export const useProfilePoinConvertedQuery = ({ enabled = true, alwaysFresh }: ProfileQueryOptions = {}) =>
  useOwnQuery({
    queryKey: [...POINTS_KEY, 'worth'],
    queryFn: () => found(FETCH.getPointConvert()),
    enabled,
    ...(alwaysFresh && { staleTime: 0 }),
  })

export interface ProfileOptions {
  withForm?: boolean
  /** Also ask what the points are worth. */
  withPoint?: boolean
  alwaysFresh?: boolean
  whileSigningIn?: boolean
}

/** The profile as most screens need it. Its menus, avatar change and sign-out are the profile feature's. */
export function useProfile({ withPoint = true, alwaysFresh, whileSigningIn }: ProfileOptions = {}) {
  const profileQuery = useProfileQuery({ alwaysFresh, whileSigningIn })
  const pointQuery = useProfilePoinConvertedQuery({ enabled: withPoint })
  const { isLoading, isError, isFetching } = profileQuery
  return {
    data: profileQuery.data?.data,
    profileQuery,
    isLoading,
    isError,
    isFetching,
    pointConverted: pointQuery.data?.data,
  }
}
