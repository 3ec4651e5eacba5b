import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { useRefetchOnFocus } from '@/data/hooks/useRefetchOnFocus'
import { askAnew, LIVE, lookNow, writeDown } from '@/data/queries/queryClient'
import { INSTALLMENTS_KEY } from '@/data/queries/transactions'
import { PROFILE_QUERY_KEY } from '@/data/queries/useProfile'
import type { JorfBillingRequest, JorfContractInquiry, JorfContractRecord } from '@/data/records/credit'
import type { Failure } from '@/data/records/reply'
import { isUnanswered } from '@/data/request/errors'
import { dataOrNone } from '@/data/services/answer'
import { getJorfValueInObject, isEmpty, isSameId } from '@/helpers/lists'
import { sanitizeApiPrice } from '@/helpers/numbers'

export const JORF_FIND_CONTRACT_QUERY_KEY = 'JorfFindContract'

const CONTRACTS = [JORF_FIND_CONTRACT_QUERY_KEY, 'saved'] as const
const REMINDER = [JORF_FIND_CONTRACT_QUERY_KEY, 'reminder'] as const

/** The contract numbers that the person has kept. */
export const useSavedContracts = () =>
  useQuery({
    queryKey: CONTRACTS,
    queryFn: async () => (await dataOrNone(FETCH.getJorfInstallmentList())) ?? [],
    refetchOnMount: 'always',
  })

/** The present bill of a contract. What may come as text is compared, and typed over on the keypad. */
async function askBill(contract_no: string): Promise<JorfContractInquiry> {
  const { data: bill } = await FETCH.getJorfCustomerContract({}, { contract_no })
  // That there is none is an answer, however it is said.
  if (isEmpty(bill)) throw { isRefusal: true, message: 'Data tidak ditemukan.' }
  return {
    ...bill,
    total_price: sanitizeApiPrice(bill.total_price),
    minimum_payment: sanitizeApiPrice(bill.minimum_payment),
  }
}

export const findBill = blocking(askBill)

/** Which of the contract's installments a bill is for. */
export const installmentOf = ({ additional_data }: JorfContractInquiry) =>
  Number(getJorfValueInObject('installmentNumber', additional_data))

async function isInHistory(bill: JorfContractInquiry) {
  const { data } = await FETCH.getJorfPaymentHistory()
  return data?.some(
    ({ no_kontrak, installment_period, payment_status }) =>
      isSameId(no_kontrak, bill.beneficiary_number) &&
      Number(installment_period) === installmentOf(bill) &&
      payment_status === 'PAID',
  )
}

/** The bill of an installment as it stands now; null once it is paid. */
const billQuery = (bill: JorfContractInquiry) => ({
  ...LIVE,
  queryKey: [JORF_FIND_CONTRACT_QUERY_KEY, 'bill', bill.inquiry_id],
  queryFn: async () => {
    try {
      const now = await askBill(bill.beneficiary_number)
      return installmentOf(now) > installmentOf(bill) ? null : now
    } catch (failure) {
      // After the last one there is no bill any more.
      if (!isUnanswered(failure as Failure) && (await isInHistory(bill))) return null
      throw failure
    }
  },
})

export const lookAtBill = (bill: JorfContractInquiry) => lookNow(billQuery(bill))

export function useBill(bill: JorfContractInquiry) {
  const { data, refetch } = useQuery<JorfContractInquiry | null>({ ...billQuery(bill), initialData: bill })
  useRefetchOnFocus(refetch)
  const open = data?.total_price
  // Something was paid: history, contracts and wallet say something else by now.
  useEffect(() => {
    if (open !== bill.total_price) void askAnew(INSTALLMENTS_KEY, CONTRACTS, PROFILE_QUERY_KEY)
  }, [open, bill])
  return data
}

/** Keeps the number for later. Nobody waits for it, and nobody misses it when it fails. */
export const keepContract = (record: JorfContractRecord) =>
  FETCH.jorfRecordContract({}, record).then(
    () => askAnew(CONTRACTS),
    () => {},
  )

/** The address of the page on which the bill is paid. */
export async function openBill(request: JorfBillingRequest): Promise<string> {
  const { data } = await FETCH.jorfBilling({}, request)
  if (data?.url_redirect) return data.url_redirect
  throw 'Halaman pembayaran belum bisa dibuka'
}

/** Whether the person is reminded of installments. */
export const useReminderFlag = () =>
  useQuery({
    queryKey: REMINDER,
    queryFn: async () => (await FETCH.getToggleReminder()).data?.installment_reminder === '1',
    refetchOnMount: 'always',
  })

export async function saveReminder(isOn: boolean) {
  const options = { showLoading: true, loadingType: 'block', showAlertWhenError: true } as const
  await FETCH.postToggleReminder(options, { installment_reminder: isOn ? '1' : '0' })
  writeDown({ queryKey: REMINDER }, () => isOn)
}
