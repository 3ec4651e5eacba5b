import { lazyPart } from '@/device/lazyPart'

export { CardEvent, type CardEventProps } from './components/cards/CardEvent'
export { EventBanner } from './EventBanner'
export { leadsToRide } from './rules/checkIn'

// They come with the event pages, not with the home page that shows the two above.
const lists = () => import('./components/tickets/lists')
export const RegisteredEventListV2 = lazyPart(async () => ({ default: (await lists()).RegisteredEventListV2 }))
export const HistoryTicketList = lazyPart(async () => ({ default: (await lists()).HistoryTicketList }))
