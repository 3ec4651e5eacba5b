import { FETCH } from '@/data/fetch'

/** What came of a registration for an event on a partner's page. */
export const askRegistration = (event_id?: number | string) => FETCH.getDetailUserRegisteredEvent({}, { event_id })
