import { useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { errorTexts } from '@/data/popups'
import { BaseTouch } from '@/ui/BaseTouch'
import { EmptyList } from '@/ui/EmptyList'
import { RefreshControl } from '@/ui/kit/RefreshControl'
import { Spinner } from '@/ui/kit/Spinner'
import { Text } from '@/ui/kit/Text'
import { LoadFailed } from '@/ui/LoadFailed'
import { BaseTemplate } from '@/ui/templates/BaseTemplate'
import { appColors, appMetrics } from '@/ui/theme'
import type { DealPages } from '../api/dealPages'
import { openDeal } from '../openers'
import { PointsBanner } from './PointsBanner'
import { VoucherItem, VoucherSkeletons } from './VoucherList'

/** Deals to buy with points, page after page, under what there is to spend. */
export function DealListPage({ title = 'Title', pages }: { title?: string; pages: DealPages }) {
  const { dataList, initLoading, error, refresh, onLoadMore } = pages
  const [pulled, setPulled] = useState(false)
  const pull = () => {
    setPulled(true)
    refresh().finally(() => setPulled(false))
  }
  const instead = initLoading ? (
    <View style={styles.skeletons}>
      <VoucherSkeletons />
      <VoucherSkeletons />
    </View>
  ) : error ? (
    <LoadFailed imageName="iconVoucherFailed" error={error} onRetry={refresh} />
  ) : (
    <View style={styles.empty}>
      <EmptyList
        iconName="iconEmptyMagnifierGlass"
        iconType="png"
        textEmpty={`Maaf, belum ada voucher ${title} tersedia`}
      />
    </View>
  )

  return (
    <BaseTemplate headerOptions={{ title, back: true, noShadow: true }}>
      <FlatList
        data={dataList}
        keyExtractor={({ id }, index) => `${id}-${index}`}
        renderItem={({ item }) => (
          <View style={styles.item}>
            <VoucherItem image={item.image} title={item.name} point={item.point} onPress={() => openDeal(item)} />
          </View>
        )}
        onEndReached={onLoadMore}
        onEndReachedThreshold={0.2}
        showsVerticalScrollIndicator={false}
        style={styles.list}
        refreshControl={<RefreshControl refreshing={pulled} onRefresh={pull} />}
        ListHeaderComponent={
          <>
            <PointsBanner />
            <View style={styles.sheet} />
          </>
        }
        ListEmptyComponent={instead}
        ListFooterComponent={<End {...pages} />}
      />
    </BaseTemplate>
  )
}

/** Under the last deal: more are coming, or could not come. */
function End({ dataList, moreLoading, error, onLoadMore }: DealPages) {
  if (moreLoading) return <Spinner style={styles.end} />
  if (!error || !dataList.length) return <View style={styles.end} />
  return (
    <View style={styles.end}>
      <Text center size13>
        {errorTexts(error).text}
      </Text>
      <BaseTouch onPress={onLoadMore} style={styles.retry}>
        <Text bold size13 main>
          Coba Lagi
        </Text>
      </BaseTouch>
    </View>
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({
  list: { flex: 1 },
  sheet: {
    height: 24,
    marginTop: -24,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: appColors.collection.white,
  },
  item: { paddingHorizontal: gutter.base, paddingBottom: 12 },
  skeletons: { gap: 12, paddingHorizontal: gutter.base },
  empty: { minHeight: 360, justifyContent: 'center' },
  end: { minHeight: gutter.large, alignItems: 'center', justifyContent: 'center', paddingHorizontal: gutter.base },
  retry: { minHeight: 44, justifyContent: 'center', paddingHorizontal: gutter.base },
})
