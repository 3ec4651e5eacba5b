import { isTivaro } from '@/device/system/build'

/** This dealer's app keeps the older events: registrations instead of tickets. */
export const isOlder = isTivaro
/** Its scanner leads to the page of a partner, who also asks where people live. */
export const isPartnered = isTivaro
/** Where somebody finds the events that are already theirs. */
export const TICKETS = isOlder ? 'LandingEvent' : 'LandingMyTicket'
