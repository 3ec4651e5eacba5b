import type { ScreenProps } from '@/data/navigation/feature'
import { normalizeBoolean } from '@/helpers/params'
import { EventDetail } from '../detail/EventDetail'
import { DetailEventContainer } from '../detail/OlderEventDetail'
import { isOlder } from '../edition'
import { EventLandingV2 } from '../lists/EventLandingV2'
import { EventLanding } from '../lists/OlderEventLanding'
import type { EventParams, RegistrationSuccessParams } from '../params'
import { EventRegistrationSuccessContainer, TicketSuccess } from './EventRegistrationSuccess'

// Routes with two pages: dealers with the older events have the one, all others the other.

export const LandingEvent = isOlder ? EventLanding : EventLandingV2

/** A registration, or a partner's form, is the older page's business everywhere. */
export function DetailEvent(props: ScreenProps<EventParams>) {
  const { eventId, is_registered, externalFormURL } = props.route.params ?? {}
  const isRegistration = !eventId && normalizeBoolean(is_registered)
  return isOlder || isRegistration || externalFormURL ? <DetailEventContainer {...props} /> : <EventDetail {...props} />
}

export const EventRegistrationSuccess = (props: ScreenProps<RegistrationSuccessParams>) =>
  props.route.params?.res ? <EventRegistrationSuccessContainer {...props} /> : <TicketSuccess {...props} />
