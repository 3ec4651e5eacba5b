import { useMutation, useQuery } from '@tanstack/react-query'
import { useAuthRedux } from '@/data/queries/useAuthRedux'
import { rodanaQueryClient } from '@/data/queryClient'
import { profileService } from '@/data/services/profileService'

export const PROFILE_PROGRESS_QUERY_KEY = ['profileProgressForm'] as const

/** The profile form with the person's answers. */
export function useProfileProgressFormQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: PROFILE_PROGRESS_QUERY_KEY,
    queryFn: profileService.getProfileProgressForm,
    enabled: isLogin,
  })
}

/** Saves one group of it. */
export const useProfileProgressSaveMutation = () =>
  useMutation({
    mutationKey: ['profileProgressSave'],
    mutationFn: profileService.saveProfileProgressForm,
    onSuccess: () => rodanaQueryClient.invalidateQueries({ queryKey: PROFILE_PROGRESS_QUERY_KEY }),
  })
