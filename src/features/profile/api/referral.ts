import { type UseMutationOptions, useMutation } from '@tanstack/react-query'
import type { Reply } from '@/data/records/reply'
import { referralService } from '@/data/services/referralService'

type Options<Answer> = Omit<UseMutationOptions<Reply<Answer>, unknown, void>, 'mutationFn'>

/** Whoever has no code yet gets one made. */
export const useGenerateReferralCodeMutation = (options?: Options<{ code?: string }>) =>
  useMutation({ mutationFn: referralService.generateReferralCode, ...options })

/** Counts a share for the quest. */
export const useSaveShareQuestMutation = (options?: Options<null>) =>
  useMutation({ mutationFn: referralService.saveShareQuest, ...options })
