import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useEffectEvent } from 'react'
import type { EventRecord } from '@/data/records/events'
import { useAppSelector } from '@/data/store'
import { Analytics } from '@/device/reports/analytics'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'
import { normalizeBoolean } from '@/helpers/params'
import { useIsInFront } from '@/ui/pages/useIsInFront'
import { openTestRide } from '../registration/openTestRide'
import { isFinished, isRideChosen, registrationId } from '../rules'

/** Somebody who came for a test ride and has not said yet which one, and when. */
const awaitsTestRide = (event: EventRecord) =>
  isRideChosen(event) && normalizeBoolean(event.is_checkin) && !event.riding_test_data?.length && !isFinished(event)

/** Reports an event that came into view. Whoever still has to book a test ride there is led to it. */
export function useSeenEvent(event?: EventRecord, isOrder = false) {
  const navigation = use(NavigationContext)
  const sentBefore = useAppSelector(({ userFlow }) => userFlow.eventCheckinData)
  const report = useEffectEvent(({ id, name, category }: EventRecord) =>
    Analytics.logEvent('ViewEventDetail', { eventId: id, eventName: name, eventCategory: category }),
  )
  const lead = useEffectEvent((shown: EventRecord) => {
    // The tickets stay within reach of somebody who has seen that page and left it.
    const wasSent = isOrder && registrationId(sentBefore) === registrationId(shown)
    if (awaitsTestRide(shown) && !wasSent) void openTestRide(navigation, shown)
  })
  useEffect(() => {
    if (event?.id) report(event)
  }, [event])
  // Beneath another page it leads nobody away from that.
  const inFront = useIsInFront()
  useEffect(() => {
    if (event?.id && inFront) lead(event)
  }, [event, inFront])
}

export type PressKind = 'navigate' | 'register'

/** Somebody wants to get to an event, or in. */
export function reportPress(event_id?: number | string, kind: PressKind = 'navigate') {
  appInsights.userTriggerEvent(ANALYTICS_SCREEN_NAME.eventCTAClick, { event_id })
  Analytics.logEvent(kind === 'register' ? 'EventRegister' : 'EventNavigateMap', { event_id })
}
