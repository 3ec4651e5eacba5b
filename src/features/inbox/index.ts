export { ListInbox } from './components/ListInbox'
export { NewsCarouselItem, type NewsCarouselItemProps } from './news/NewsCarouselItem'
