import { useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import { defaultError } from '@/data/popups'
import { askAnew, writeDown } from '@/data/queries/queryClient'
import { INSTALLMENTS_KEY } from '@/data/queries/transactions'
import { PROFILE_QUERY_KEY } from '@/data/queries/useProfile'
import type { JorfBillingRequest, JorfContractInquiry, JorfContractRecord } from '@/data/records/credit'
import { isRefusedFor } from '@/data/request/errors'
import { getJorfValueInObject } from '@/helpers/lists'

const JORF_FIND_CONTRACT_QUERY_KEY = 'JorfFindContract'

const CONTRACTS = [JORF_FIND_CONTRACT_QUERY_KEY, 'saved'] as const
const REMINDER = [JORF_FIND_CONTRACT_QUERY_KEY, 'reminder'] as const

const blocked = { showLoading: true, loadingType: 'block' } as const

/** The contract numbers that the person has kept. */
export const useSavedContracts = () =>
  useQuery({
    queryKey: CONTRACTS,
    queryFn: async () => (await FETCH.getJorfInstallmentList()).data ?? [],
    refetchOnMount: 'always',
  })

/** An answer that lacks what was asked for is a failure like any other. */
function missing(text: string, showsPopup: boolean) {
  const error = new Error(text)
  if (showsPopup) defaultError(error)
  return error
}

/** The present bill of a contract. */
export async function findBill(contract_no: string, showAlertWhenError: boolean): Promise<JorfContractInquiry> {
  const options = { ...blocked, showAlertWhenError }
  const { data } = await FETCH.getJorfCustomerContract(options, { contract_no })
  if (data) return data
  throw missing('Tagihan tidak ditemukan', showAlertWhenError)
}

/** Which of the contract's installments a bill is for. */
export const installmentOf = ({ additional_data }: JorfContractInquiry) =>
  Number(getJorfValueInObject('installmentNumber', additional_data))

/** Whether a bill has been paid since: its contract asks for less now (a fine makes it more), for the next one, or for nothing. */
export const isBillPaid = (bill: JorfContractInquiry) =>
  FETCH.getJorfCustomerContract({}, { contract_no: bill.beneficiary_number }).then(
    ({ data }) => data?.total_price < bill.total_price || installmentOf({ ...data }) > installmentOf(bill),
    (error) => isRefusedFor(error, 'ALREADY_DONE'),
  )

/** Somebody was on the page of a bill: history, contracts and wallet may say something else by now. */
export const billVisited = () => void askAnew(INSTALLMENTS_KEY, CONTRACTS, PROFILE_QUERY_KEY)

/** Keeps the number for later. Nobody waits for it, and nobody misses it when it fails. */
export const keepContract = (record: JorfContractRecord) =>
  FETCH.jorfRecordContract({}, record).then(
    () => askAnew(CONTRACTS),
    () => {},
  )

/** The address of the page on which the bill is paid. */
export async function openBill(request: JorfBillingRequest): Promise<string> {
  const options = { ...blocked, showAlertWhenError: true }
  const { data } = await FETCH.jorfBilling(options, request)
  if (data?.url_redirect) return data.url_redirect
  throw missing('Halaman pembayaran belum bisa dibuka', true)
}

/** Whether the person is reminded of installments. */
export const useReminderFlag = () =>
  useQuery({
    queryKey: REMINDER,
    queryFn: async () => (await FETCH.getToggleReminder()).data?.installment_reminder === '1',
    refetchOnMount: 'always',
  })

export async function saveReminder(isOn: boolean) {
  const options = { ...blocked, showAlertWhenError: true }
  await FETCH.postToggleReminder(options, { installment_reminder: isOn ? '1' : '0' })
  writeDown({ queryKey: REMINDER }, () => isOn)
}
