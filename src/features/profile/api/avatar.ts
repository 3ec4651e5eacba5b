import { type UseMutationOptions, useMutation } from '@tanstack/react-query'
import type { Reply } from '@/data/records/reply'
import { profileService } from '@/data/services/profileService'
import type { PickedPicture } from '@/device/storage/files'

type Options = Omit<UseMutationOptions<Reply<string>, unknown, PickedPicture>, 'mutationFn'>

export const useChangeAvatarMutation = (options?: Options) =>
  useMutation({ mutationFn: profileService.changeAvatar, ...options })
