import { useMutation, useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import { askAnew } from '@/data/queries/queryClient'
import { vouchersChanged } from '@/data/queries/vouchers'
import { normalizeBoolean } from '@/helpers/params'

const REWARDS_KEY = ['voucherFirstReward']

/** The vouchers of which a newly registered motorcycle brings one. */
export const useFirstRewardsQuery = () =>
  useQuery({
    queryKey: REWARDS_KEY,
    queryFn: () => FETCH.motorFirstReward(),
  })

export const useChooseRewardMutation = () =>
  useMutation({
    mutationKey: ['chooseVoucherFirstReward'],
    mutationFn: async (id: number | string) => {
      const reply = await FETCH.motorChooseFirstReward({}, { id: String(id) })
      if (normalizeBoolean(reply.is_error)) throw reply
      return reply
    },
    onSuccess: () => {
      askAnew(REWARDS_KEY)
      vouchersChanged()
    },
  })
