import { useEffect } from 'react'
import { useDashboardState } from '@/data/hooks/useDashboardState'
import { RootNavigation } from '@/data/navigation/root'
import { usePendingPaymentQuery } from '@/data/queries/transactions'
import { sessionNumber } from '@/data/session'

let offeredIn: number | undefined

/** A service package that waits for its money comes up by itself, but only once a session: home must stay within reach. */
export function usePendingPackage() {
  const { isFocusedDashboard } = useDashboardState()
  const { bookingService, contractService } = usePendingPaymentQuery()
  // The payment of a booking goes first.
  const isDue = isFocusedDashboard && bookingService.data?.length === 0 && Boolean(contractService.data?.length)
  useEffect(() => {
    if (!isDue || offeredIn === sessionNumber()) return
    offeredIn = sessionNumber()
    RootNavigation.navigate('ContractServiceLanding', { tabIndex: 1 })
  }, [isDue])
}
