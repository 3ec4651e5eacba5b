import { useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import { useAuthRedux } from './useAuthRedux'

/** The wallets that can pay a QRIS code; `type` names what is paid, where that makes a difference. */
export function useEwalletsQuery(type?: string) {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: ['qris', 'ewallets', type],
    queryFn: async () => (await FETCH.bookingEwallet({}, type ? { type } : {})).data ?? null,
    enabled: isLogin,
  })
}

export function useHowToPayQuery(type?: string) {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: ['qris', 'howToPay', type],
    queryFn: async () => (await FETCH.bookingHowToPay({}, type ? { type } : {})).data ?? null,
    enabled: isLogin,
  })
}
