export { DashboardHeader as AppHeaderSection } from '../components/DashboardHeader'
