import { useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import { askAnew, LIVE, lookNow } from '@/data/queries/queryClient'
import { dataOr } from '@/data/services/answer'
import { normalizeToArray } from '@/helpers/lists'
import { ACTIVITY_FRESH_TIME } from './bookings'
import { useAuthRedux } from './useAuthRedux'

export const TRANSACTIONS_KEY = ['transactions'] as const
export const TRANSACTIONS_HISTORY_KEY = ['transactionsHistory'] as const
export const PENDING_BOOKING_PAYMENT_KEY = ['dashboard', 'pending-payment-booking'] as const
export const INSTALLMENTS_KEY = ['installmentHistory'] as const
const PENDING_PACKAGE_PAYMENT_KEY = ['dashboard', 'pending-payment-contract-service'] as const

const UNDER_WAY = {
  ...LIVE,
  queryKey: TRANSACTIONS_KEY,
  queryFn: () => dataOr(FETCH.getOrderTransactions(), []),
  staleTime: ACTIVITY_FRESH_TIME,
}

/** The orders that are under way. */
export function useTransactionQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({ ...UNDER_WAY, enabled: isLogin })
}
export const lookAtOrders = () => lookNow(UNDER_WAY)

const HISTORY = {
  ...LIVE,
  queryKey: TRANSACTIONS_HISTORY_KEY,
  queryFn: () => dataOr(FETCH.getOrderTransactionsHistory(), []),
  staleTime: ACTIVITY_FRESH_TIME,
}

/** The orders that are over. */
export function useTransactionHistoryQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({ ...HISTORY, enabled: isLogin })
}
export const lookAtPastOrders = () => lookNow(HISTORY)

/** Something was ordered, cancelled, rated or paid: every list of orders asks again. */
export const ordersChanged = () => askAnew(TRANSACTIONS_KEY, TRANSACTIONS_HISTORY_KEY)

/** What was paid for motorcycles on credit, or waits for its money. */
export function useInstallmentHistoryQuery(enabled = true) {
  const { isLogin } = useAuthRedux()
  return useQuery({
    ...LIVE,
    queryKey: INSTALLMENTS_KEY,
    queryFn: async () => (await FETCH.getJorfPaymentHistory()).data ?? [],
    enabled: isLogin && enabled,
    staleTime: ACTIVITY_FRESH_TIME,
  })
}

/** The service bookings that wait for money. */
export function usePendingBookingPaymentQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({
    ...LIVE,
    queryKey: PENDING_BOOKING_PAYMENT_KEY,
    queryFn: async () => normalizeToArray((await FETCH.checkPendingPayment({}, {})).data),
    enabled: isLogin,
  })
}

/** The service packages that wait for money. */
export function usePendingPackagePaymentQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({
    ...LIVE,
    queryKey: PENDING_PACKAGE_PAYMENT_KEY,
    queryFn: async () => normalizeToArray((await FETCH.contractSvcCheckPendingPayment()).data),
    enabled: isLogin,
  })
}

/** The bookings and the service packages that wait for money. */
export const usePendingPaymentQuery = () => ({
  bookingService: usePendingBookingPaymentQuery(),
  contractService: usePendingPackagePaymentQuery(),
})
