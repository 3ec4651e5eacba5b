export { DashboardLanding as Landing } from './DashboardLanding'
