export { CardEvent, type CardEventProps } from './components/cards/CardEvent'
export { EventBanner } from './EventBanner'
