import { FETCH } from '@/data/fetch'
import { useOwnQuery } from './useOwnQuery'

/** The wallets that can pay a QRIS code; `type` names what is paid, where that makes a difference. */
export const useEwalletsQuery = (type?: string) =>
  useOwnQuery({
    queryKey: ['qris', 'ewallets', type],
    queryFn: async () => (await FETCH.bookingEwallet({}, type ? { type } : {})).data ?? null,
  })

export const useHowToPayQuery = (type?: string) =>
  useOwnQuery({
    queryKey: ['qris', 'howToPay', type],
    queryFn: async () => (await FETCH.bookingHowToPay({}, type ? { type } : {})).data ?? null,
  })
