import { useEffect, useEffectEvent } from 'react'
import { customNavigate } from '@/data/navigationHelpers'
import type { EventRecord } from '@/data/records/events'
import { store } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { Analytics } from '@/device/reports/analytics'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'
import { NavType } from '@/helpers/enums'
import { normalizeBoolean } from '@/helpers/params'
import { isFinished, isRideChosen, registrationId } from '../rules'

/** Somebody who came for a test ride and has not said yet which one, and when. */
const awaitsTestRide = (event: EventRecord) =>
  isRideChosen(event) && normalizeBoolean(event.is_checkin) && !event.riding_test_data?.length && !isFinished(event)

/** Reports an event that came into view. Whoever still has to book a test ride there is led to it. */
export function useSeenEvent(event?: EventRecord, isOrder = false) {
  const seen = useEffectEvent((shown: EventRecord) => {
    const { id, name, category } = shown
    Analytics.logEvent('ViewEventDetail', { eventId: id, eventName: name, eventCategory: category })
    if (!awaitsTestRide(shown)) return
    // The tickets stay within reach of somebody who has seen that page and left it.
    const sentBefore = store.getState().userFlow.eventCheckinData
    if (isOrder && registrationId(sentBefore) === registrationId(shown)) return
    void userAction
      .set({ eventCheckinData: { ...shown } })
      .then(() =>
        customNavigate(null, { navType: NavType.RESET, nextPage: ['Dashboard', 'EventTestRideConfirmation'] }),
      )
  })
  useEffect(() => {
    if (event?.id) seen(event)
  }, [event])
}

export type PressKind = 'navigate' | 'register'

/** Somebody wants to get to an event, or in. */
export function reportPress(event_id?: number | string, kind: PressKind = 'navigate') {
  appInsights.userTriggerEvent(ANALYTICS_SCREEN_NAME.eventCTAClick, { event_id })
  Analytics.logEvent(kind === 'register' ? 'EventRegister' : 'EventNavigateMap', { event_id })
}
