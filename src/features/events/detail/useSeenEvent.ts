import { NavigationContext } from '@react-navigation/native'
import type { UseQueryResult } from '@tanstack/react-query'
import { use, useEffect, useEffectEvent } from 'react'
import type { EventRecord } from '@/data/records/events'
import { useAppSelector } from '@/data/store'
import { Analytics } from '@/device/reports/analytics'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'
import { isSameId } from '@/helpers/lists'
import { normalizeBoolean } from '@/helpers/params'
import { useIsInFront } from '@/ui/pages/useIsInFront'
import { openTestRide } from '../registration/openTestRide'
import { isFinished, isRideChosen, registrationId } from '../rules'

/** Somebody who came for a test ride and has not said yet which one, and when. */
const awaitsTestRide = (event: EventRecord) =>
  isRideChosen(event) && normalizeBoolean(event.is_checkin) && !event.riding_test_data?.length && !isFinished(event)

type EventQuery = Pick<UseQueryResult<EventRecord>, 'data' | 'isFetching' | 'isError'>

/** Reports an event that came into view. Whoever still has to book a test ride there is led to it. */
export function useSeenEvent({ data: event, isFetching, isError }: EventQuery, isOrder = false) {
  const navigation = use(NavigationContext)
  const sentBefore = useAppSelector(({ userFlow }) => userFlow.eventCheckinData)
  const report = useEffectEvent(({ id, name, category }: EventRecord) =>
    Analytics.logEvent('ViewEventDetail', { eventId: id, eventName: name, eventCategory: category }),
  )
  const lead = useEffectEvent((shown: EventRecord) => {
    // The tickets stay within reach of somebody who has seen that page and left it.
    const wasSent = isOrder && isSameId(registrationId(sentBefore), registrationId(shown))
    if (awaitsTestRide(shown) && !wasSent) void openTestRide(navigation, shown)
  })
  useEffect(() => {
    if (event?.id) report(event)
  }, [event])
  // Beneath another page it leads nobody away from that.
  const inFront = useIsInFront()
  // An older answer may still ask for a ride that has been booked since.
  const isPresent = !isFetching && !isError
  useEffect(() => {
    if (event?.id && inFront && isPresent) lead(event)
  }, [event, inFront, isPresent])
}

export type PressKind = 'navigate' | 'register'

/** Somebody wants to get to an event, or in. */
export function reportPress(event_id?: number | string, kind: PressKind = 'navigate') {
  appInsights.userTriggerEvent(ANALYTICS_SCREEN_NAME.eventCTAClick, { event_id })
  Analytics.logEvent(kind === 'register' ? 'EventRegister' : 'EventNavigateMap', { event_id })
}
