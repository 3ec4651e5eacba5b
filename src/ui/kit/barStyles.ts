import { appColors, appMetrics } from '@/ui/theme'
import { type KitVariables, kitVariables } from './variables'

const { collection } = appColors
const { gutter } = appMetrics

export const title = (v: KitVariables) => ({
  fontSize: v.titleFontSize,
  fontFamily: v.titleFontfamily,
  color: v.titleFontColor,
  textAlign: 'center',
  paddingTop: 1,
  marginLeft: -3,
})

export const subtitle = (v: KitVariables) => ({
  fontSize: v.subTitleFontSize,
  fontFamily: v.titleFontfamily,
  color: v.subtitleColor,
  textAlign: 'center',
  marginLeft: -3,
})

export const header = () => ({
  flexDirection: 'row',
  alignItems: 'center',
  minHeight: 56,
  paddingHorizontal: gutter.base,
  backgroundColor: appColors.navigation.background.default,
})

export const footer = () => ({
  flexDirection: 'row',
  backgroundColor: collection.white,
})

export const footerTab = () => ({
  flex: 1,
  flexDirection: 'row',
  justifyContent: 'space-between',
  backgroundColor: collection.white,
})

export const tabContainer = (v: KitVariables) => ({
  height: 50,
  flexDirection: 'row',
  justifyContent: 'space-around',
  elevation: 0,
  borderBottomWidth: 0,
  borderColor: v.topTabBarBorderColor,
  ...(v.platformStyle === 'material' && { boxShadow: '0px 2px 4px rgba(0, 0, 0, 0.06)' }),
})

export const tabHeading = (v: KitVariables) => ({
  flexDirection: 'row',
  backgroundColor: v.tabDefaultBg,
  flex: 1,
  alignItems: 'center',
  justifyContent: 'center',
  Text: { color: v.topTabBarTextColor, marginHorizontal: 7, fontFamily: kitVariables.fontBold, opacity: 0.8 },
  Icon: { color: v.topTabBarTextColor },
  '.active': {
    Text: { color: kitVariables.topTabBarTextColor, opacity: 1 },
    Icon: { color: v.topTabBarActiveTextColor },
  },
  '.scrollable': { paddingHorizontal: 20, flex: undefined },
})
