import { useMutation, useQuery } from '@tanstack/react-query'
import { setMbbvIsPaymentExpired } from '@/data/atoms'
import { mbbvService } from '@/data/services/mbbvService'
import { homecomingChanged, mbbvQueryKeys } from './keys'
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
  })

export const useMBBVGetRegistrationReceiptMutation = () =>
  useMutation({ mutationFn: ({ id }: { id: number | string }) => mbbvService.getRegistrationReceipt(id) })
