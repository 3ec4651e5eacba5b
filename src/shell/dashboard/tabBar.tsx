import { brand } from '@editions'
import { Pressable, StyleSheet, View } from 'react-native'
import { isTab, type TabName } from '@/data/navigation/tabs'
import { useIsKeyboardOpen } from '@/device/screen/keyboard'
import type { TabBarProps } from '@/shell/dashboard/tabs'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { useInsets } from '@/ui/kit/SafeArea'
import { Text } from '@/ui/kit/Text'
import { appColors, appFonts, appMetrics } from '@/ui/theme'

const { main, softblack, white } = appColors.collection

const tabs: Record<TabName, { label: string; active: string; inactive: string }> = {
  Landing: { label: 'Beranda', active: 'bottomTabHomeActive', inactive: 'bottomTabHomeInactive' },
  Activity: { label: 'Aktivitas', active: 'bottomTabActivityActive', inactive: 'bottomTabActivityInactive' },
  Services: { label: 'Servis', active: 'activityActive', inactive: 'activity' },
  Find: { label: 'Temukan', active: 'bottomTabLocationActive', inactive: 'bottomTabLocationInactive' },
  Profile: { label: 'Profil', active: 'bottomTabProfileActive', inactive: 'bottomTabProfileInactive' },
}
const tabOf = (name: string) => tabs[isTab(name) ? name : 'Profile']

const getBottomTabBarIcon = (name: string, focused: boolean) => (
  <SvgIcon name={tabOf(name)[focused ? 'active' : 'inactive']} style={styles.icon} />
)

/** Five destinations; booking a service, the app's main purpose, stands out in the middle. */
export function TabBar({ routes, focusedKey, onPress }: TabBarProps) {
  const { bottom } = useInsets()
  if (useIsKeyboardOpen()) return null
  return (
    <View role="tablist" style={[styles.bar, { paddingBottom: bottom }]}>
      {routes.map((route) => {
        const { key, name } = route
        const focused = key === focusedKey
        const isRaised = name === 'Services'
        return (
          <Pressable
            key={key}
            role="tab"
            aria-selected={focused}
            aria-label={tabOf(name).label}
            onPress={() => onPress(route)}
            style={({ pressed }) => [styles.tab, pressed && styles.pressed]}
          >
            {isRaised ? (
              <View style={styles.raised}>{getBottomTabBarIcon(name, focused)}</View>
            ) : (
              getBottomTabBarIcon(name, focused)
            )}
            <Text style={[styles.label, focused && styles.focused]}>{tabOf(name).label}</Text>
          </Pressable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: white,
    boxShadow: '0 -2px 16px rgba(4, 8, 16, 0.08)',
  },
  tab: { flex: 1, height: 64, alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 10 },
  pressed: { opacity: 0.6 },
  icon: { margin: appMetrics.gutter.extraSmall },
  label: { fontFamily: appFonts.family.semibold, fontSize: 11, lineHeight: 15, color: softblack },
  focused: { color: main },
  raised: {
    width: 56,
    height: 56,
    marginTop: -32,
    marginBottom: 2,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: main,
    boxShadow: `0 6px 16px ${brand('#c12127')}5c`,
  },
})
