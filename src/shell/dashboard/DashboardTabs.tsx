import { ModalQueueProvider } from '@/data/modalQueue'
import { TABS } from '@/data/navigation/tabs'
import { servicesAction } from '@/data/store/actions'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'
import { CreatePasswordModalManager, JorfReminderModalManager } from '@/shell/dashboard/reminders'
import { TabBar } from '@/shell/dashboard/tabBar'
import { createTabs } from '@/shell/dashboard/tabs'
import { DynamicLinkListener } from '@/shell/links/DynamicLinkListener'
import { FeaturePart } from '@/shell/navigation/FeatureParts'
import { FeatureScreen } from '@/shell/navigation/FeatureScreen'
import { prefetchScreens } from '@/shell/navigation/loaders'

const Tab = createTabs()

const EVENTS: Record<string, string> = {
  Landing: ANALYTICS_SCREEN_NAME.clickHomeNavBar,
  Activity: ANALYTICS_SCREEN_NAME.clickActivityNavBar,
  Services: ANALYTICS_SCREEN_NAME.clickBookingNavBar,
  Find: ANALYTICS_SCREEN_NAME.clickFindTorveNavBar,
}
export const handleAnalytics = (name: string) =>
  appInsights.userTriggerEvent(EVENTS[name] ?? ANALYTICS_SCREEN_NAME.clickProfileNavBar)

/** The five destinations at the foot of the app, and what speaks up while somebody looks at them. */
export function DashboardTabs() {
  return (
    <ModalQueueProvider>
      <Tab.Navigator
        tabBar={({ onPress, ...tabs }) => (
          <TabBar
            {...tabs}
            onPress={(route) => {
              handleAnalytics(route.name)
              // The sheet opens over whatever page somebody is on.
              if (route.name !== 'Services') return onPress(route)
              // What was to come ahead may have got lost.
              prefetchScreens(['Services'])
              servicesAction.show()
            }}
          />
        )}
      >
        {TABS.map((name) => (
          <Tab.Screen key={name} name={name} component={FeatureScreen} />
        ))}
      </Tab.Navigator>
      <DynamicLinkListener />
      <CreatePasswordModalManager />
      <JorfReminderModalManager />
      <FeaturePart route="TierMembership" name="OrvelpayWallet" />
    </ModalQueueProvider>
  )
}
