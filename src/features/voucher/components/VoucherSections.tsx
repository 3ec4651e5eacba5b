import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { DealRecord } from '@/data/records/voucher'
import { appMetrics, appStyles } from '@/ui/theme'
import { useDealsQuery, useRecommendedDealsQuery, useVoucherByCategory } from '../api/catalogue'
import { openCategory, openDeal, openRecommended } from '../openers'
import { toListItem, VoucherList, type VoucherListProps } from './VoucherList'

interface Query {
  isFetching: boolean
  isError: boolean
  refetch: () => unknown
}

/** A short list of deals, with the state of the request behind it. */
function Section({ query, deals, ...list }: VoucherListProps & { query: Query; deals: DealRecord[] }) {
  return (
    <VoucherList
      {...list}
      items={deals.map(toListItem)}
      loading={query.isFetching}
      error={!deals.length && query.isError}
      showReloadAction
      onPressReload={query.refetch}
      onPressItem={openDeal}
    />
  )
}

interface RecommendProps {
  title?: string
  style?: StyleProp<ViewStyle>
}

/** Two deals that the person may like; nothing when there are none. */
export function VoucherRecommendSection({ title = 'Voucher Spesial Untukmu', style }: RecommendProps) {
  const query = useRecommendedDealsQuery()
  const deals: DealRecord[] = query.data?.deals?.data ?? query.data?.data ?? []
  if (!deals.length && !query.isError && !query.isFetching) return null
  return (
    <View style={[styles.block, style]}>
      <Section
        query={query}
        deals={deals.slice(0, 2)}
        title={title}
        actionTitle="Lihat semua"
        onPressAction={() => openRecommended(title)}
      />
    </View>
  )
}

/** The two newest deals. No page shows it yet. */
export function LatestVoucherSection() {
  const query = useDealsQuery()
  const latest = query.data?.data?.find(({ id }) => id === 0)
  const deals: DealRecord[] = query.data?.deals?.data ?? []
  return (
    <Section
      query={query}
      deals={deals.slice(0, 2)}
      title="Voucher Untukmu"
      // Only a catalogue with such a category has a page of them.
      actionTitle={latest && 'Lihat Semua'}
      onPressAction={() => latest && openCategory(latest)}
    />
  )
}

/** All deals of a category; nothing until it has one. No page shows it yet. */
export function VoucherGroupListSection({ categoryId }: { categoryId?: number | string; subCategoryId?: number }) {
  const query = useVoucherByCategory({ categoryId })
  const deals = query.data?.data ?? []
  return deals.length ? <Section query={query} deals={deals} showTitle={false} /> : null
}

const { gutter } = appMetrics

const styles = StyleSheet.create({
  block: {
    ...appStyles.card,
    padding: gutter.base,
  },
})
