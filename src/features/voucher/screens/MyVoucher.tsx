import { useIsFocused } from '@react-navigation/native'
import { FlatList, StyleSheet } from 'react-native'
import { usePull } from '@/data/hooks/usePull'
import type { ScreenProps } from '@/data/navigation/feature'
import { useVoucherInventoryQuery } from '@/data/queries/vouchers'
import type { Reply } from '@/data/records/reply'
import type { VoucherRecord } from '@/data/records/voucher'
import { CardEmpty } from '@/ui/CardEmpty'
import { RefreshControl } from '@/ui/kit/RefreshControl'
import { Tab, Tabs } from '@/ui/kit/Tabs'
import { LoadFailed } from '@/ui/LoadFailed'
import { BaseTemplate } from '@/ui/templates/BaseTemplate'
import { appMetrics } from '@/ui/theme'
import { useVoucherHistoryQuery } from '../api/catalogue'
import { HeldVoucherCard } from '../components/HeldVoucherCard'
import { CardSkeletons } from '../components/VoucherList'
import type { VoucherPlace } from '../openers'
import type { MyVoucherParams } from '../params'
import { usePointsAcquired } from '../popups'

/** The vouchers one holds, and those that are used or lapsed. */
export function MyVoucher({ route }: ScreenProps<MyVoucherParams>) {
  const inventory = useVoucherInventoryQuery({}, { enabled: true })
  const history = useVoucherHistoryQuery()
  usePointsAcquired(useIsFocused())

  return (
    <BaseTemplate darkWhite headerOptions={{ title: 'Voucher Saya', back: true, hasTabs: true }}>
      <Tabs locked initialPage={Number(route.params?.tabIndex) === 1 ? 1 : 0}>
        <Tab heading="Voucher Aktif">
          <Vouchers query={inventory} place="inventory" />
        </Tab>
        <Tab heading="Riwayat">
          <Vouchers query={history} place="history" />
        </Tab>
      </Tabs>
    </BaseTemplate>
  )
}

interface VouchersProps {
  query: {
    data?: Reply<VoucherRecord[]>
    error: unknown
    isPending: boolean
    refetch: () => Promise<unknown>
  }
  place: VoucherPlace
}

function Vouchers({ query, place }: VouchersProps) {
  const pull = usePull(query.refetch)
  const vouchers = query.data?.data ?? []
  return (
    <FlatList
      data={vouchers}
      keyExtractor={({ inventory_id, id }, index) => `${inventory_id ?? id}-${index}`}
      renderItem={({ item }) => <HeldVoucherCard voucher={item} place={place} />}
      initialNumToRender={4}
      refreshControl={<RefreshControl {...pull} />}
      style={styles.list}
      contentContainerStyle={[styles.content, !vouchers.length && !query.isPending && styles.centred]}
      ListEmptyComponent={
        query.isPending ? (
          <CardSkeletons />
        ) : query.error ? (
          <LoadFailed imageName="iconVoucherFailed" error={query.error} onRetry={query.refetch} />
        ) : (
          <CardEmpty imageName="emptyVoucher" text="Kamu belum punya voucher. Silakan beli promo terlebih dahulu." />
        )
      }
    />
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { gap: gutter.base, padding: gutter.base },
  centred: { flexGrow: 1, justifyContent: 'center' },
})
