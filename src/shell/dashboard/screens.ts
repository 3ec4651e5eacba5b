export { DashboardTabs as Dashboard } from './DashboardTabs'
