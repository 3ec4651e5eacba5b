import { useMutation, useQuery } from '@tanstack/react-query'
import { askAnew, rodanaQueryClient } from '@/data/queries/queryClient'
import { useAuthRedux } from '@/data/queries/useAuthRedux'
import type { ProfileProgressData } from '@/data/records/profile/profileForm'
import type { Reply } from '@/data/records/reply'
import { profileService } from '@/data/services/profileService'
import { pointsChanged } from '@/features/membership'

const KEY = ['profileProgressForm'] as const

/** The profile form with the person's answers. */
export function useProfileProgressFormQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({ queryKey: KEY, queryFn: profileService.getProfileProgressForm, enabled: isLogin })
}

/** How the last load of the form ended, for whoever is no component. */
export const profileProgressState = () => rodanaQueryClient.getQueryState<Reply<ProfileProgressData>>(KEY)

/** The person's data changed: the form, every page that shows the profile, and the points ask again. */
export const profileChanged = () => Promise.all([pointsChanged(), askAnew(KEY, ['profileWithForm'])])

/** Saves one group. It is done once the form has arrived anew; a save whose form can't be loaded is still a save. */
export const useProfileProgressSaveMutation = () =>
  useMutation({
    mutationKey: ['profileProgressSave'],
    mutationFn: profileService.saveProfileProgressForm,
    onSuccess: profileChanged,
  })
