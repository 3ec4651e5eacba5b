import { FlatList, StyleSheet, View } from 'react-native'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { formatDate } from '@/helpers/dates'
import { normalizeBoolean } from '@/helpers/params'
import { RefreshControl } from '@/ui/kit/RefreshControl'
import { LoadFailed } from '@/ui/LoadFailed'
import { appColors, appMetrics } from '@/ui/theme'
import { useInbox } from '../useInbox'
import { CategoryTabs } from './CategoryTabs'
import { InboxFooter } from './InboxFooter'
import { ListInbox } from './ListInbox'
import { EmptyState, LoadingState, More } from './states'

/** What the dealer network has written to the person, by category. */
export function InboxScreen({ navigation }: { navigation: ScreenNavigation }) {
  const inbox = useInbox(navigation)
  const { activeCategory, inboxLists, error } = inbox

  return (
    <View style={styles.page}>
      <CategoryTabs
        categoryLists={inbox.categoryLists}
        activeCategory={activeCategory}
        onSelect={inbox.handleCategorySelect}
      />
      <FlatList
        // A list of its own for each category, which begins at its top.
        key={activeCategory.category}
        data={inboxLists}
        keyExtractor={({ info }, index) => String(info.id ?? index)}
        renderItem={({ item }) => (
          <ListInbox
            id={item.info.id}
            title={item.info.title || '-'}
            detailInbox={item.info.content || '-'}
            date={formatDate(item.info.created_at, 'DD MMM YYYY, HH:mm')}
            isRead={normalizeBoolean(item.info.is_read)}
            icon={activeCategory.iconName}
            onPress={() => inbox.handleItemPress(item)}
          />
        )}
        contentContainerStyle={[styles.content, inbox.unreadCount > 0 && styles.underFooter]}
        refreshControl={
          <RefreshControl
            refreshing={inbox.isRefreshing}
            onRefresh={inbox.handleRefresh}
            colors={[appColors.collection.main]}
          />
        }
        onEndReachedThreshold={0.5}
        onEndReached={inbox.handleLoadMore}
        ListEmptyComponent={
          inbox.isLoading || inbox.isRefreshing ? (
            <LoadingState />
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
      <InboxFooter unreadCount={inbox.unreadCount} disabled={inbox.isReadingAll} onReadAll={inbox.handleReadAll} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingTop: 1 },
  underFooter: { paddingBottom: appMetrics.gutter.extraLarge + appMetrics.gutter.large },
})
