import { StyleSheet } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import { Analytics } from '@/device/reports/analytics'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { ScrollableTabBar } from '@/ui/tabs/ScrollableTabBar'
import { TabItem } from '@/ui/tabs/TabItem'
import { Tab, Tabs } from '@/ui/tabs/Tabs'
import type { TabBarProps } from '@/ui/tabs/Tabs.types'
import { appColors, appFonts } from '@/ui/theme'
import type { TicketLandingParams } from '../params'
import { FailedPaymentList, HistoryTicketList, PendingPaymentList, RegisteredEventListV2 } from '../tickets/TicketLists'
import { useTab } from '../useTab'

const TABS = [
  { title: 'Tiket Aktif', List: RegisteredEventListV2 },
  { title: 'Menunggu Pembayaran', List: PendingPaymentList },
  { title: 'Gagal Pembayaran', List: FailedPaymentList },
  { title: 'Riwayat', List: HistoryTicketList },
]

/** All tickets that somebody has ordered. */
export function MyTicketLanding({ navigation }: ScreenProps<TicketLandingParams>) {
  const { selectedTab, setSelectedTab } = useTab(0)
  const page = TABS[selectedTab] ? selectedTab : 0
  const change = (tabIndex: number) => {
    Analytics.logEvent('EventTabChange', { tabIndex })
    setSelectedTab(tabIndex)
  }
  return (
    <BaseTemplate
      navigation={navigation}
      headerOptions={{ title: 'Tiket Saya', back: true, inverted: true, invertedBlackText: true, hasTabs: true }}
    >
      <Tabs locked scrollWithoutAnimation page={page} onChangeTab={({ i }) => change(i)} renderTabBar={TitleBar}>
        {TABS.map(({ title, List }, at) => (
          // A list that comes into view again asks what has become of its orders.
          <Tab key={title} heading={title}>
            {at === page ? <List /> : null}
          </Tab>
        ))}
      </Tabs>
    </BaseTemplate>
  )
}

const TitleBar = (bar: TabBarProps) => (
  <ScrollableTabBar
    {...bar}
    style={styles.bar}
    underlineStyle={styles.underline}
    renderTab={(tab) => <TabItem {...tab} buttonTransparent textStyle={styles.title} activeTextStyle={styles.chosen} />}
  />
)

const { white, main, dark, softGray } = appColors.collection

const styles = StyleSheet.create({
  bar: { borderBottomWidth: 1, borderBottomColor: softGray, backgroundColor: white },
  underline: { height: 3 },
  title: { fontSize: 14, fontFamily: appFonts.family.medium, color: dark },
  chosen: { fontFamily: appFonts.family.bold, color: main },
})
