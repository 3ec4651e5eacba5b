import { useOrvelpayState } from '@/features/membership'

/** Payments by QRIS are listed for whoever has linked the wallet, where it can be paid with. */
export function useIsWalletOn(): boolean {
  const { isQrisOn, isLinked } = useOrvelpayState()
  return isQrisOn && isLinked
}
