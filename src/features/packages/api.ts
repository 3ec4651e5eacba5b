import { useQuery } from '@tanstack/react-query'
import { blocking, IMPATIENT } from '@/data/blocking'
import { type Answer, type Content, FETCH } from '@/data/fetch'
import { askAnew, LIVE } from '@/data/queries/queryClient'
import { useAuthRedux } from '@/data/queries/useAuthRedux'
import { orNone } from '@/data/services/answer'

type Id = number | string

const PACKAGES = ['packages'] as const

const listOf = (reply: Partial<Answer<'contractSvcList'>>) => ({
  items: Array.isArray(reply.data) ? reply.data : [],
  settings: reply.settings,
})

interface Question {
  reference_id?: Id
  motorcycle_id?: Id
}

export const loadCatalogue = async ({ reference_id, motorcycle_id }: Question) =>
  listOf(await orNone(FETCH.contractSvcList({}, { reference_id, motorcycle_id })))

/** What is for sale in a region for a motorcycle. */
export function useCatalogueQuery(question: Question, enabled: boolean) {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: [...PACKAGES, 'catalogue', question.reference_id, question.motorcycle_id],
    queryFn: () => loadCatalogue(question),
    enabled: isLogin && enabled,
  })
}

export function useHeldQuery(motorcycle_id?: Id) {
  const { isLogin } = useAuthRedux()
  return useQuery({
    ...LIVE,
    queryKey: [...PACKAGES, 'held', motorcycle_id],
    queryFn: async () => listOf(await orNone(FETCH.contractSvcUser({}, { motorcycle_id }))),
    enabled: isLogin,
  })
}

/** The purchases that nobody paid in time come first. */
export function useHistoryQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({
    ...LIVE,
    queryKey: [...PACKAGES, 'history'],
    queryFn: async () => {
      const reply = await orNone(FETCH.contractSvcHistory())
      const unpaid = Array.isArray(reply.expired_payment) ? reply.expired_payment : []
      return { ...listOf(reply), unpaid }
    },
    enabled: isLogin,
  })
}

export function usePaymentMethodsQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: [...PACKAGES, 'methods'],
    queryFn: async () => (await FETCH.contractSvcPaymentMethod()).data?.payment_method ?? [],
    enabled: isLogin,
  })
}

/** Something was bought or paid: the lists of packages, and of what waits for money, ask again. */
export const packagesChanged = () => askAnew(PACKAGES, ['dashboard', 'pending-payment-contract-service'])

export const payPackage = blocking(async (body: Content<'contractSvcPayment'>) => {
  const { data } = await FETCH.contractSvcPayment({}, body)
  packagesChanged()
  return data
})

/** Resolves once the backend has received the money. */
export const checkPayment = (purchase: Content<'contractSvcPaymentQRISConfirmation'>) =>
  FETCH.contractSvcPaymentQRISConfirmation(IMPATIENT, purchase)

export function useHowToPayQuery(transaction_id?: Id) {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: [...PACKAGES, 'howToPay', transaction_id],
    queryFn: async () => (await FETCH.contractSvcQRISHowToPay({}, { transaction_id })).data ?? null,
    enabled: isLogin && Boolean(transaction_id),
  })
}

export function useVurSlidesQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: [...PACKAGES, 'vur'],
    queryFn: async () => (await FETCH.getVUROnboarding()).data ?? [],
    enabled: isLogin,
  })
}
