import { useMutation, useQuery } from '@tanstack/react-query'
import { setMbbvIsPaymentExpired } from '@/data/atoms'
import { IMPATIENT } from '@/data/blocking'
import { type Content, FETCH } from '@/data/fetch'
import { pointsChanged } from '@/data/queries/points'
import { askAnew } from '@/data/queries/queryClient'
import { normalizeBoolean } from '@/helpers/params'
import { homecomingChanged, mbbvQueryKeys } from './keys'
import { mbbvService } from './mbbvService'
import { useIsHomecomingOpen } from './order'

type Id = number | string | null | undefined

/** The ways to pay the current order. The id tells the orders apart; the backend knows which one is meant. */
export function useMBBVPaymentMethodQuery(orderId: Id) {
  const isOpen = useIsHomecomingOpen()
  return useQuery({
    queryKey: mbbvQueryKeys.paymentMethod(orderId),
    queryFn: mbbvService.getPaymentMethod,
    enabled: isOpen && Boolean(orderId),
  })
}

export const useMBBVOrderCheckoutMutation = () =>
  useMutation({
    mutationFn: mbbvService.checkoutOrder,
    onSuccess: () => {
      setMbbvIsPaymentExpired(false)
      void homecomingChanged()
    },
  })

export const useMBBVOrderCancelMutation = () =>
  useMutation({
    mutationFn: () => mbbvService.cancelOrder(),
    onMutate: () => setMbbvIsPaymentExpired(false),
    onSuccess: () => void homecomingChanged(),
    // It may be cancelled all the same: by a request whose answer got lost, or elsewhere.
    onError: () => void askAnew(mbbvQueryKeys.transactionDetail()),
  })

export const useMBBVGetRegistrationReceiptMutation = () =>
  useMutation({ mutationFn: ({ id }: { id: number | string }) => mbbvService.getRegistrationReceipt(id) })

/** Lets the backend look whether the money has come. Only the order itself tells what it found. */
export const checkPaymentStatus = () =>
  FETCH.checkPaymentStatusMBBV({ showLoading: true, ...IMPATIENT }, {}).catch(() => undefined)

/** The points that came with a payment; 0 for none. */
export async function checkPoints(orderId: number | string): Promise<number> {
  const { data } = await FETCH.checkHomecomingPoint({ showAlertWhenError: true }, {}, orderId)
  void pointsChanged()
  return normalizeBoolean(data?.isPointGained) ? Number(data?.point) || 0 : 0
}

/** A whole registration at once. It is registered from then on, and only has to be paid. */
export async function postRegistration(body: Content<'postRegisterHomecoming'>) {
  const { data } = await FETCH.postRegisterHomecoming({ showLoading: true, loadingType: 'block' }, body)
  setMbbvIsPaymentExpired(false)
  void homecomingChanged()
  return data ?? {}
}
