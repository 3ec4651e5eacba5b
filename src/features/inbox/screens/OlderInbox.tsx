import { FlatList, StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { formatDate } from '@/helpers/dates'
import { normalizeBoolean } from '@/helpers/params'
import { CardWideSkeleton } from '@/ui/CardWideSkeleton'
import { RefreshControl } from '@/ui/kit/RefreshControl'
import { LoadFailed } from '@/ui/LoadFailed'
import { BaseTemplate } from '@/ui/templates/BaseTemplate'
import { appColors, appMetrics } from '@/ui/theme'
import { CardInbox } from '../components/CardInbox'
import { IconTabs } from '../components/IconTabs'
import { InboxFooter } from '../components/InboxFooter'
import { EmptyState, More } from '../components/states'
import { useInbox } from '../useInbox'

/** The inbox as it was before: cards under round icons. */
export function OlderInbox({ navigation }: ScreenProps) {
  const { motorCertification, global } = useMdConfig()
  const inbox = useInbox(navigation, { isOlder: true })
  const { activeCategory, error } = inbox
  const showsCertification = normalizeBoolean(motorCertification?.isShow)
  const items = inbox.inboxLists.filter(
    ({ navigationPayload }) => showsCertification || navigationPayload?.type !== 'MotorCertification',
  )

  return (
    <BaseTemplate darkWhite navigation={navigation} headerOptions={{ title: 'Notifikasi', back: true }}>
      <IconTabs categories={inbox.categoryLists} active={activeCategory} onSelect={inbox.handleCategorySelect} />
      <FlatList
        key={activeCategory.category}
        data={items}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item: { info, ...item } }) => (
          <CardInbox
            title={info.title || '-'}
            detailInbox={info.content || '-'}
            date={formatDate(info.created_at, 'DD MMMM YYYY, HH:mm')}
            isRead={normalizeBoolean(info.is_read)}
            icon={activeCategory.iconName}
            background={activeCategory.backgroundColor}
            isColorfulIcon={normalizeBoolean(global?.isColorfulIcon)}
            onPress={() => inbox.handleItemPress({ info, ...item })}
          />
        )}
        scrollEventThrottle={16}
        contentContainerStyle={styles.content}
        refreshControl={
          <RefreshControl
            refreshing={inbox.isRefreshing}
            onRefresh={inbox.handleRefresh}
            colors={[appColors.collection.main]}
          />
        }
        onEndReachedThreshold={0.4}
        onEndReached={inbox.handleLoadMore}
        ListEmptyComponent={
          inbox.isLoading ? (
            <View style={styles.waiting}>
              {[1, 2, 3].map((row) => (
                <CardWideSkeleton key={row} height={70} radius={8} />
              ))}
            </View>
          ) : error ? (
            <LoadFailed error={error} onRetry={inbox.handleRefresh} />
          ) : (
            <EmptyState categoryName={activeCategory.display_name} />
          )
        }
        ListFooterComponent={
          <More isLoading={inbox.isFetchingNextPage} isFailed={inbox.isNextPageError} onRetry={inbox.handleLoadMore} />
        }
      />
      <InboxFooter
        text="Tandai Sudah Dibaca"
        unreadCount={inbox.unreadCount}
        disabled={inbox.isReadingAll}
        onReadAll={inbox.handleReadAll}
      />
    </BaseTemplate>
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({
  content: { paddingTop: gutter.small, paddingBottom: gutter.extraLarge + gutter.large },
  waiting: { gap: 12, paddingHorizontal: gutter.base },
})
