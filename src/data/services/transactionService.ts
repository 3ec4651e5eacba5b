import { type Content, FETCH } from '@/data/fetch'
import { dataOr } from './answer'

export const checkTransaction = (body: Content<'checkTransaction'>) => FETCH.checkTransaction({}, body)

export const transactionService = {
  getTransactions: () => dataOr(FETCH.getOrderTransactions({ requestName: 'transactions', loadingType: 'block' }), []),
  getTransactionHistory: () =>
    dataOr(
      FETCH.getOrderTransactionsHistory({ requestName: 'transactions', loadingType: 'block', saveToredux: true }),
      [],
    ),
  checkPendingBookingPayment: () => dataOr(FETCH.checkPendingPayment({ requestName: 'pendingpayment' }, {}), []),
  checkPendingContractSvcPayment: () =>
    dataOr(FETCH.contractSvcCheckPendingPayment({ requestName: 'pendingContractSvcPayment' }), []),
  checkTransaction,
}
