import { useMutation, useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import { askAnew } from '@/data/queries/queryClient'
import { useAuthRedux } from '@/data/queries/useAuthRedux'
import { profileChanged } from './progress'

export const useUpdateProfileFormMutation = () =>
  useMutation({
    mutationFn: (answers: Record<string, unknown>) => FETCH.updateProfileFormV3({}, answers),
    onSuccess: profileChanged,
  })

const CDB_KEY = ['cdbProfile']

/** The person's record in the dealers' customer database. */
export function useCdbProfileQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: CDB_KEY,
    queryFn: () => FETCH.getCdbProfile(),
    enabled: isLogin,
    staleTime: 0,
  })
}

export const useUpdateCdbProfileMutation = () =>
  useMutation({
    mutationFn: (answers: Record<string, unknown>) => FETCH.updateCdbProfile({}, answers),
    onSuccess: () => Promise.all([profileChanged(), askAnew(CDB_KEY)]),
  })
