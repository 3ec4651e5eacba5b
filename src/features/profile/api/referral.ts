import { type UseMutationOptions, useMutation } from '@tanstack/react-query'
import type { Reply } from '@/data/records/reply'
import { referralService } from './referralService'

type Options<Answer> = Omit<UseMutationOptions<Reply<Answer>, unknown, void>, 'mutationFn'>

/** Whoever has no code yet gets one made. */
export const useGenerateReferralCodeMutation = (options?: Options<{ code?: string }>) =>
  useMutation({
    mutationFn: async () => {
      const reply = await referralService.generateReferralCode()
      if (!reply.data?.code) throw new Error('Kode referral belum tersedia, silakan coba lagi')
      return reply
    },
    ...options,
  })

/** Counts a share for the quest. */
export const useSaveShareQuestMutation = (options?: Options<null>) =>
  useMutation({ mutationFn: referralService.saveShareQuest, ...options })
