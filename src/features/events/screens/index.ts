export { EventLandingV2 as LandingEvent } from './EventLandingV2'
