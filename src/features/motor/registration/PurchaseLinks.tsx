import { StyleSheet, View } from 'react-native'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { startFlow } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { testRideFlowType, tradeInStepType } from '@/helpers/enums'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

const TILES = [
  {
    name: 'Katalog',
    description: 'Lihat daftar motor yang tersedia dari mulai tipe sampai spesifikasi',
    icon: 'tileMenuCatalog',
    route: 'CatalogV2Landing',
    flow: { tradeInFlow: tradeInStepType.T1 },
  },
  {
    name: 'Test Ride',
    description: 'Uji coba motor di dealer terdekatmu',
    icon: 'tileMenuRidingTest',
    route: 'RidingTestOnboarding',
    flow: { testRideFlow: testRideFlowType.F2 },
  },
  {
    name: 'Tukar Tambah',
    description: 'Tukar tambah motormu dengan lebih mudah dan terjangkau disini',
    icon: 'tileMenuTradeIn',
    route: 'TradeIn_Onboarding',
    flow: { tradeInFlow: tradeInStepType.T2 },
  },
] as const

/** Links for users who have no motorcycle to register yet. */
export function PurchaseLinks({ navigation }: { navigation: ScreenNavigation }) {
  const { dashboardTheme = 'A' } = useMdConfig()
  const iconVersion = ['B', 'D'].includes(dashboardTheme) ? 'V2' : 'V1'
  return (
    <View style={styles.card}>
      {TILES.map(({ name, description, icon, route, flow }, index) => (
        <BaseTouch
          key={name}
          onPress={() => {
            void startFlow('purchase')
            userAction.set(flow)
            navigation.navigate(route)
          }}
          style={[styles.row, index > 0 && styles.line]}
        >
          <Img name={`${icon}${iconVersion}`} resizeMode="contain" style={styles.icon} />
          <View style={styles.texts}>
            <Text semibold size14 black>
              {name}
            </Text>
            <Text regular size11>
              {description}
            </Text>
          </View>
          <SvgIcon name="iconRightArrow" />
        </BaseTouch>
      ))}
    </View>
  )
}

const { gutter } = appMetrics
const { newSoftGray } = appColors.collection

const styles = StyleSheet.create({
  card: {
    ...appStyles.card,
    paddingHorizontal: gutter.base,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  line: { borderTopWidth: 1, borderTopColor: newSoftGray },
  icon: { width: 44, height: 44 },
  texts: { flex: 1, gap: 2 },
})
