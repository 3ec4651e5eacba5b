import { lazy } from 'react'

export { CardEvent, type CardEventProps } from './components/cards/CardEvent'
export { EventBanner } from './EventBanner'
export { leadsToRide } from './rules/checkIn'

// They come with the event pages, not with the home page that shows the two above.
const lists = () => import('./components/tickets/lists')
export const RegisteredEventListV2 = lazy(async () => ({ default: (await lists()).RegisteredEventListV2 }))
export const HistoryTicketList = lazy(async () => ({ default: (await lists()).HistoryTicketList }))
