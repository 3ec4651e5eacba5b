import { useEffect, useEffectEvent, useState } from 'react'
import { setMbbvIsPaymentExpired } from '@/data/atoms'
import { blocking, patience } from '@/data/blocking'
import { useCountdown } from '@/data/hooks/useCountdown'
import { getPrevRoute } from '@/data/navigation/atoms'
import type { ScreenProps } from '@/data/navigation/feature'
import { RootNavigation } from '@/data/navigation/root'
import { defaultError } from '@/data/popups'
import { momentOf } from '@/helpers/deadline'
import { useIsInFront } from '@/ui/pages/useIsInFront'
import { useNews } from '@/ui/paying/useNews'
import { fetchHomecomingTransactionDetail, useOrderToPayQuery } from '../api/order'
import { checkPaymentStatus } from '../api/payment'
import type { QrisParams } from '../params'
import { paymentState } from '../rules/order'
import { ORDERS, openFrontDoor } from '../targets'
import { tellFailed, tellTooLate } from './popups'

const SECOND = 1000
/** Between two questions for the money. */
const PATIENCE = 30 * SECOND
/** Until the next try, when the last word on a payment could not be heard. */
const NEXT_TRY = 5 * SECOND

const refreshCurrent = blocking(() =>
  Promise.race([fetchHomecomingTransactionDetail().catch(() => undefined), patience()]),
)

/** Waits with the person for the money of an order, and goes on with what becomes of it. */
export function useOrderPayment({ navigation, route }: ScreenProps<QrisParams>) {
  const { id, type } = route.params ?? {}
  const query = useOrderToPayQuery(id)
  const { data: order, dataUpdatedAt, isFetching, isError, refetch } = query
  const deadline = momentOf(order?.transaction?.expired_at)
  const left = useCountdown(deadline)
  const [lockedUntil, setLockedUntil] = useState(() => Date.now() + PATIENCE)
  const locked = useCountdown(lockedUntil)

  // Whoever paid in the last second has paid: only an answer from after the deadline tells that nobody did.
  const isUnheard = deadline > 0 && left === 0 && dataUpdatedAt < deadline
  useEffect(() => {
    if (!isUnheard || isFetching) return
    const next = setTimeout(refetch, isError ? NEXT_TRY : 0)
    return () => clearTimeout(next)
  }, [isUnheard, isFetching, isError, refetch])

  const state = isUnheard ? 'pending' : paymentState(order, left)
  const goOn = useEffectEvent(() => {
    if (order === null) openFrontDoor(navigation)
    else if (state === 'paid')
      navigation.replace('HomecomingRegistrationReceipt', { id: order?.transaction?.transaction_id })
    else if (state === 'expired') {
      setMbbvIsPaymentExpired(true)
      tellTooLate()
    } else if (type === 'fail') {
      navigation.setParams({ type: undefined })
      tellFailed()
    }
  })
  const inFront = useIsInFront()
  useNews(() => refetch({ cancelRefetch: false }))
  const isLoaded = order !== undefined
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new state has its own consequence, once
  useEffect(() => {
    if (isLoaded && inFront) goOn()
  }, [isLoaded, state, inFront])

  return {
    query,
    order,
    payment: {
      left,
      locked,
      isOver: isUnheard || state === 'paid',
      checkStatus: async () => {
        setLockedUntil(Date.now() + PATIENCE)
        await checkPaymentStatus()
        const { error } = await refetch()
        if (!error) return
        // Nobody has heard whether the money is there: that can be asked again at once.
        setLockedUntil(0)
        defaultError(error)
      },
    },
    /** Whoever came from the list of orders finds it beneath; everybody else is led there. */
    leave: async () => {
      const isFromList = getPrevRoute() === 'Activity' && navigation.canGoBack()
      if (isFromList) return navigation.goBack()
      await refreshCurrent()
      RootNavigation.backTo('Activity', ORDERS)
    },
  }
}
