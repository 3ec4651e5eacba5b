export { NewsCarouselItem } from './news/NewsCarouselItem'
