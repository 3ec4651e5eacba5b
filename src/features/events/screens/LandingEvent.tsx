import { isOlder } from '../edition'
import { EventLandingV2 } from '../lists/EventLandingV2'
import { EventLanding } from '../lists/OlderEventLanding'

/** Dealers with the older events have another page than all others. */
export const LandingEvent = isOlder ? EventLanding : EventLandingV2
