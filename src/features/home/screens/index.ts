export { DashboardLanding as Landing } from './DashboardLanding'
export { DetailBanner } from './DetailBanner'
