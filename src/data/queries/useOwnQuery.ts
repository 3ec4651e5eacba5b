import { type QueryKey, type UseQueryOptions, useQuery } from '@tanstack/react-query'
import { useAuthRedux } from './useAuthRedux'

/** `useQuery` for what only a signed-in person can ask. */
export function useOwnQuery<Answer, Shown = Answer, Key extends QueryKey = QueryKey>({
  enabled = true,
  ...options
}: UseQueryOptions<Answer, Error, Shown, Key> & { enabled?: boolean }) {
  const { isLogin } = useAuthRedux()
  return useQuery({ ...options, enabled: isLogin && enabled })
}
