import { useFocusEffect } from '@react-navigation/native'
import { skipToken, useMutation, useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import { ACTIVITY_FRESH_TIME } from '@/data/queries/bookings'
import { useAuthRedux } from '@/data/queries/useAuthRedux'
import { rodanaQueryClient } from '@/data/queryClient'
import type { TrackingResult } from '@/data/records/orders'
import { checkTransaction, transactionService } from '@/data/services/transactionService'

const TRANSACTIONS = ['transactions'] as const
const HISTORY = ['transactionsHistory'] as const
const INSTALLMENTS = ['installmentHistory'] as const
const TRACKED = ['trackingResult'] as const
const PENDING = ['dashboard', 'pending-payment-booking'] as const
const PENDING_PACKAGES = ['dashboard', 'pending-payment-contract-service'] as const

/** The orders that are under way. */
export function useTransactionQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: TRANSACTIONS,
    queryFn: transactionService.getTransactions,
    enabled: isLogin,
    staleTime: ACTIVITY_FRESH_TIME,
  })
}

export function useTransactionHistoryQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: HISTORY,
    queryFn: transactionService.getTransactionHistory,
    enabled: isLogin,
    staleTime: ACTIVITY_FRESH_TIME,
  })
}

/** Something was ordered, cancelled or rated: every list of orders asks again. */
export const ordersChanged = () =>
  Promise.all([TRANSACTIONS, HISTORY].map((queryKey) => rodanaQueryClient.invalidateQueries({ queryKey })))

/** The service bookings that wait for money. */
export function usePendingBookingPaymentQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({ queryKey: PENDING, queryFn: transactionService.checkPendingBookingPayment, enabled: isLogin })
}

export function usePendingPaymentQuery() {
  const { isLogin } = useAuthRedux()
  const contractService = useQuery({
    queryKey: PENDING_PACKAGES,
    queryFn: transactionService.checkPendingContractSvcPayment,
    enabled: isLogin,
  })
  return { bookingService: usePendingBookingPaymentQuery(), contractService }
}

export const useCheckTransaction = () => useMutation({ mutationFn: checkTransaction })

export function useInstallmentHistoryQuery({ enabled }: { enabled: boolean }) {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: INSTALLMENTS,
    queryFn: async () => (await FETCH.getJorfPaymentHistory({ requestName: 'getJorfPaymentHistory' })).data ?? [],
    enabled: isLogin && enabled,
    staleTime: ACTIVITY_FRESH_TIME,
  })
}

/** What was looked up last with the tracking search, for as long as the session lasts. */
export const useTrackedQuery = () =>
  useQuery<TrackingResult>({ queryKey: TRACKED, queryFn: skipToken, gcTime: Number.POSITIVE_INFINITY })

export const keepTracked = (result: TrackingResult) => {
  rodanaQueryClient.setQueryData(TRACKED, result)
}

const LISTS = [['upcomingBooking'], ['emergencyBooking'], PENDING, TRANSACTIONS, HISTORY, INSTALLMENTS]

const refetchStale = () => {
  for (const queryKey of LISTS)
    void rodanaQueryClient.refetchQueries({ queryKey, type: 'active', stale: true }, { cancelRefetch: false })
}

/** Asks for every list that is on display somewhere. */
export const refetchLists = () =>
  Promise.all(LISTS.map((queryKey) => rodanaQueryClient.refetchQueries({ queryKey, type: 'active' })))

/** Whoever comes back sees what has happened elsewhere in the meantime. */
export const useFreshOnFocus = () => useFocusEffect(refetchStale)
