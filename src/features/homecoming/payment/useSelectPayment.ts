import { useEffect, useRef, useState } from 'react'
import { payAsAgreed } from '@/data/agreed'
import { blocking } from '@/data/blocking'
import { useCountdown } from '@/data/hooks/useCountdown'
import type { ScreenProps } from '@/data/navigation/feature'
import type { MbbvPaymentMethod, SeatType } from '@/data/records/homecoming'
import type { Failure } from '@/data/records/reply'
import { momentOf } from '@/helpers/deadline'
import { HomecomingTransactionStatus } from '@/helpers/enums'
import { checkoutCode, isPaidOnline } from '@/helpers/payments'
import { useIsInFront } from '@/ui/pages/useIsInFront'
import { useMBBVTransactionDetailQuery } from '../api/order'
import { useMBBVOrderCheckoutMutation, useMBBVPaymentMethodQuery } from '../api/payment'
import type { TripDetailSheetHandle } from '../components/CardRouteDetailed'
import { useDraft } from '../draft'
import type { SelectPaymentParams } from '../params'
import { isPaymentStarted, paymentState, statusIs } from '../rules/order'
import { createScheduleValueFromTrip, parseDataSchedule, tripTerms } from '../rules/trips'
import { openPayment } from './openPayment'
import { askToLeave, tellPaymentFailed, tellSeatsGone } from './popups'
import { isSeatsExpired, refusalText } from './rules'

/** The ways to pay the current order, and its checkout. */
export function useSelectPayment({ navigation, route }: ScreenProps<SelectPaymentParams>) {
  const { id, expired = false } = route.params ?? {}
  const draftId = useDraft().order_id
  const current = useMBBVTransactionDetailQuery({ enabled: expired || !(id || draftId) })
  const orderId = id ?? draftId ?? current.data?.transaction?.transaction_id
  const methods = useMBBVPaymentMethodQuery(orderId)
  const asked = orderId ? methods : current
  const { transaction: transactionData = {}, payment_method: offered = [] } = methods.data ?? {}
  const paymentMethods = offered.filter(({ code }) => isPaidOnline(code))
  const [chosen, onSelectPayment] = useState<MbbvPaymentMethod>()
  const selectedPaymentMethod = paymentMethods.find(({ code }) => code === chosen?.code)
  // From its checkout on, an order keeps its seats for as long as it can be paid.
  const isCheckedOut = isPaymentStarted(methods.data)
  const isOver = statusIs(methods.data, HomecomingTransactionStatus.EXPIRED)
  const deadline = isCheckedOut || isOver ? transactionData.expired_at : transactionData.seat_expired_at
  const secondsLeft = useCountdown(momentOf(deadline))
  // The list calls an order expired that has no code yet: its status says whether it can still be paid.
  const isTransactionExpired = paymentState(methods.data ?? current.data, secondsLeft) === 'expired'
  const checkout = useMBBVOrderCheckoutMutation()

  const passengers = methods.data?.passengers ?? current.data?.passengers
  const displayed = (type: SeatType) => parseDataSchedule(methods.data?.[type] ?? current.data?.[type], passengers)
  const routeDisplayData = { departure: displayed('departure'), return: displayed('return') }

  const passengerTripDetailRef = useRef<TripDetailSheetHandle>(null)
  const handlePressDetail = (type: SeatType) => {
    const trip = routeDisplayData[type]
    if (!trip) return
    const title = type === 'departure' ? 'Detail Keberangkatan' : 'Detail Kepulangan'
    passengerTripDetailRef.current?.open({ title, datas: createScheduleValueFromTrip(trip) })
  }

  const isSafeToLeave = expired || isTransactionExpired || isCheckedOut
  const handleBackPress = () => {
    if (isSafeToLeave) navigation.goBack()
    else askToLeave(() => navigation.goBack())
  }
  const inFront = useIsInFront()
  // The money may have come while another page lay over this one.
  const { refetch } = methods
  useEffect(() => {
    if (inFront && orderId) void refetch({ cancelRefetch: false })
  }, [inFront, orderId, refetch])
  // Once its time is over, the order can't be paid in any way.
  useEffect(() => {
    if (isTransactionExpired && isCheckedOut) void refetch()
  }, [isTransactionExpired, isCheckedOut, refetch])
  const isPaid = statusIs(methods.data, HomecomingTransactionStatus.PAID)
  useEffect(() => {
    if (isPaid && inFront) navigation.replace('HomecomingRegistrationReceipt', { id: orderId })
  }, [isPaid, inFront, navigation, orderId])

  const handleSubmitPayment = blocking(async () => {
    if (!selectedPaymentMethod) return
    try {
      await payAsAgreed({
        agreed: methods.data ?? {},
        look: async () => (await refetch({ throwOnError: true })).data,
        terms: ({ transaction, departure, return: back, passengers: people }) =>
          tripTerms(transaction?.total, parseDataSchedule(departure, people), parseDataSchedule(back, people)),
        pay: async () => {
          const { transaction = {} } = await checkout.mutateAsync({
            order_id: transactionData.transaction_id ?? orderId ?? '',
            payment_type: checkoutCode(selectedPaymentMethod.code),
          })
          openPayment(navigation, transaction.payment_type, transaction.orvelpay_url, orderId)
        },
      })
    } catch (error) {
      // Its payment may have begun all the same.
      const order = refetch()
      // Nor has anything failed where the money is there already: the page goes on to the receipt.
      if ((error as Failure).isRefusal && statusIs((await order).data, HomecomingTransactionStatus.PAID)) return
      const message = refusalText(error)
      if (isSeatsExpired(message)) tellSeatsGone(message)
      else tellPaymentFailed(error, message)
    }
  })

  return {
    isLoadingPayment: asked.isLoading || (expired && current.isLoading),
    /** There is nothing to pay. */
    isMissing: !orderId && current.isSuccess,
    failed: asked.error && !asked.data ? asked : undefined,
    transactionData,
    paymentMethods,
    deadline,
    secondsLeft,
    routeDisplayData,
    selectedPaymentMethod,
    isSubmittingPayment: checkout.isPending,
    isTransactionExpired,
    passengerTripDetailRef,
    handleBackPress,
    handlePressDetail,
    handleSubmitPayment,
    onSelectPayment,
  }
}

export type SelectPaymentModel = ReturnType<typeof useSelectPayment>
