import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { RootNavigation } from '@/data/navigation/root'
import { customNavigate } from '@/data/navigationHelpers'
import { defaultError } from '@/data/popups'
import type { EventRecord, EventTestRideMotorcycle, EventTicketType } from '@/data/records/event'
import type { Failure } from '@/data/records/reply'
import { store, useAppSelector } from '@/data/store'
import { eventAction, userAction } from '@/data/store/actions'
import { userLocationSelector } from '@/data/store/selectors'
import { Analytics } from '@/device/analytics'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/telemetry'
import { NavType } from '@/helpers/enums'
import { normalizeBoolean } from '@/helpers/params'
import { useEventDetailV2Query } from './api/detail'
import { useMyEventDetailV2Query } from './api/mine'
import { ticketsChanged, useEventOrderMutation, useEventUpdateTestRideMutation } from './api/purchase'
import { isFinished, isRideChosen, isSoldOut, registrationId } from './rules/event'
import { useEventShare } from './useEventShare'

type Id = number | string

/** Somebody who came for a test ride and has not said yet which one, and when. */
const awaitsTestRide = (event: EventRecord) =>
  isRideChosen(event) && normalizeBoolean(event.is_checkin) && !event.riding_test_data?.length && !isFinished(event)

interface Options {
  eventId?: Id
  /** The person's order, where its page is open. */
  myEventId?: Id
}

/** An event, the person's order of it, and what can be done with both. */
export function useEventDetailV2({ eventId, myEventId }: Options) {
  const navigation = useNavigation()
  const detail = useEventDetailV2Query(eventId)
  const order = useMyEventDetailV2Query(myEventId)
  const userLocation = useAppSelector(userLocationSelector)
  const [showListMotor, toggleListMotor] = useState(false)
  const ordering = useEventOrderMutation()
  const updating = useEventUpdateTestRideMutation()
  const event = detail.data

  const seen = useEffectEvent((shown: EventRecord) => {
    const { id, name, category } = shown
    Analytics.logEvent('ViewEventDetail', { eventId: id, eventName: name, eventCategory: category })
    if (!awaitsTestRide(shown)) return
    // The tickets stay within reach of somebody who has seen that page and left it.
    const sentBefore = store.getState().userFlow.eventCheckinData
    if (myEventId && registrationId(sentBefore) === registrationId(shown)) return
    void userAction
      .set({ eventCheckinData: { ...shown } })
      .then(() =>
        customNavigate(navigation, { navType: NavType.RESET, nextPage: ['Dashboard', 'EventTestRideConfirmation'] }),
      )
  })
  useEffect(() => {
    if (event?.id) seen(event)
  }, [event])

  const handleAnalytics = (kind: 'navigate' | 'register' = 'navigate') => {
    const about = { event_id: event?.id ?? eventId }
    appInsights.userTriggerEvent(ANALYTICS_SCREEN_NAME.eventCTAClick, about)
    Analytics.logEvent(kind === 'register' ? 'EventRegister' : 'EventNavigateMap', about)
  }

  const orderEventTicket = async ({ ticketData, ticketQty }: { ticketData: EventTicketType; ticketQty: number }) => {
    try {
      const orderData = await ordering.mutateAsync({
        event_id: event?.id,
        ticket_id: ticketData.id,
        ticket_amount: ticketQty,
      })
      await eventAction.set({ eventDetail: { ...event }, orderData: { ...orderData } })
      RootNavigation.navigate('CheckoutEvent')
    } catch (error) {
      if (!isSoldOut(error as Failure)) return defaultError(error)
      RootNavigation.navigate('EventOrderFailed')
    }
    // What is left of the tickets is another number now.
    void ticketsChanged()
  }

  const handleUpdateEventTestRide = async (riding_test_data: EventTestRideMotorcycle[]) => {
    if (!myEventId) return
    try {
      await updating.mutateAsync({ order_id: myEventId, riding_test_data })
      void ticketsChanged()
      RootNavigation.replace('DetailRegisteredEvent', { eventId, myEventId, isUpdateEvent: false })
    } catch (error) {
      defaultError(error)
    }
  }

  return {
    ...useEventShare(event?.id ?? eventId),
    eventDetail: event,
    isLoading: detail.isLoading,
    /** Why there is no event, and the way to ask again. */
    error: detail.error,
    refetch: detail.refetch,
    myEventDetail: order.data,
    isLoadingMyEvent: order.isLoading,
    myEventError: order.error,
    refetchMyEvent: order.refetch,
    userLocation,
    showListMotor,
    toggleListMotor,
    handleAnalytics,
    orderEventTicket,
    isOrderingEvent: ordering.isPending,
    handleUpdateEventTestRide,
    isUpdatingEvent: updating.isPending,
  }
}
