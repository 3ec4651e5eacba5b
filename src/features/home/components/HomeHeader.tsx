import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { NAVIGATION_LIST } from '@/data/navigation/list'
import { RootNavigation } from '@/data/navigation/root'
import { LocationPicker } from '@/features/location'
import { BaseTouch } from '@/ui/BaseTouch'
import { useInsets } from '@/ui/kit/SafeArea'
import { Text } from '@/ui/kit/Text'
import { SvgIcon } from '@/ui/SvgIcon'
import { appColors, appFonts, appMetrics } from '@/ui/theme'

const { main, darkMain, white } = appColors.collection

/** How far the card below reaches up into the red. */
export const OVERLAP = 56

export function HomeHeader({ name }: { name?: string }) {
  const { top } = useInsets()
  return (
    <LinearGradient colors={[main, darkMain]} style={[styles.ground, { paddingTop: top + appMetrics.gutter.base }]}>
      <View style={styles.location}>
        <Text role="heading" numberOfLines={1} style={styles.hello}>
          {name ? `Halo, ${name}` : ' '}
        </Text>
        <LocationPicker.Trigger mode="button" screen="Dashboard" triggerDropdownWithWhenError lightMode />
      </View>
      <HeaderButton icon="helpingHand" label="Bantuan" route={NAVIGATION_LIST.CUSTOMERVOICELANDING} />
      <HeaderButton icon="notifIcon" label="Kotak Masuk" route={NAVIGATION_LIST.INBOX} />
    </LinearGradient>
  )
}

const HeaderButton = ({ icon, label, route }: { icon: string; label: string; route: string }) => (
  <BaseTouch accessibilityLabel={label} style={styles.button} onPress={() => RootNavigation.navigate(route)}>
    <SvgIcon name={icon} size={24} color={white} />
  </BaseTouch>
)

const styles = StyleSheet.create({
  ground: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingLeft: appMetrics.gutter.base,
    paddingRight: appMetrics.gutter.small,
    paddingBottom: appMetrics.gutter.base + OVERLAP,
    borderBottomLeftRadius: 24,
    borderBottomRightRadius: 24,
  },
  location: { flex: 1, minHeight: 44, paddingRight: appMetrics.gutter.small },
  hello: { marginBottom: 4, fontFamily: appFonts.family.semibold, fontSize: 16, color: white },
  button: { width: 44, height: 44, marginTop: -8, alignItems: 'center', justifyContent: 'center' },
})
