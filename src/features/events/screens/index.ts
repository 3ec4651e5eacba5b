export { EventDetail as DetailEvent } from './EventDetail'
export { EventLandingV2 as LandingEvent } from './EventLandingV2'
