import { type UseMutationOptions, useMutation } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import type { Reply } from '@/data/records/reply'
import { createFormData } from '@/data/request/formData'
import type { PickedPicture } from '@/device/storage/files'

type Options = Omit<UseMutationOptions<Reply<string>, unknown, PickedPicture>, 'mutationFn'>

export const useChangeAvatarMutation = (options?: Options) =>
  useMutation({
    mutationFn: async (picture: PickedPicture) =>
      FETCH.changeAvatar({ showLoading: true }, await createFormData(picture)),
    ...options,
  })
