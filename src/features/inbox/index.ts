export { ListInbox } from './messages/ListInbox'
export { NewsCarouselItem, type NewsCarouselItemProps } from './news/NewsCarouselItem'
