import { StyleSheet } from 'react-native'
import { appColors, appMetrics } from '@/ui/theme'

const { gutter } = appMetrics

/** What the profile, search and convert headers share. */
export const headerStyles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    paddingHorizontal: gutter.large,
    paddingVertical: gutter.small,
    borderBottomWidth: 0,
  },
  headerSearch: {
    flexDirection: 'row',
    paddingHorizontal: gutter.large,
    paddingVertical: gutter.base,
    borderBottomWidth: 0,
  },
  headerSearchWithLocation: {
    flexDirection: 'column',
    paddingHorizontal: gutter.base,
    paddingTop: gutter.base,
    paddingBottom: gutter.extraLarge + 2,
    borderBottomWidth: 0,
  },
  left: { flex: 0.15, marginRight: gutter.small },
  right: { flex: 0.15, marginLeft: gutter.small },
  wrapperIconLeft: { marginLeft: -6 },
  body: { width: '100%', alignItems: 'flex-start' },
  title: { color: appColors.navigation.color.default },
  avatar: { width: 35, height: 35, borderRadius: 17.5, backgroundColor: appColors.collection.white },
  dafaultFlex: { flex: -1 },
  poin: { marginLeft: gutter.small, marginRight: 10, color: appColors.navigation.color.default },
})
