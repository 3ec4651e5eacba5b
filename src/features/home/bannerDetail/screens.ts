export { DetailBanner } from './DetailBanner'
