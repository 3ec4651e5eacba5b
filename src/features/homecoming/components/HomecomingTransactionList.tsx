import { ScrollView, StyleSheet, View } from 'react-native'
import { RootNavigation } from '@/data/navigation/root'
import type { MbbvTransaction } from '@/data/records/homecoming'
import { HomecomingTransactionStatus as Status } from '@/helpers/enums'
import { CardEmpty } from '@/ui/CardEmpty'
import { RefreshControl } from '@/ui/kit/RefreshControl'
import { LoadFailed } from '@/ui/LoadFailed'
import { appMetrics } from '@/ui/theme'
import { useMBBVTransactionDetailQuery } from '../api/order'
import { resumePayment } from '../resumePayment'
import { listItemOf } from '../rules/listItem'
import { isPaymentStarted, statusIs } from '../rules/order'
import { HomecomingTransactionListItem } from './HomecomingTransactionListItem'

/** Where an order is gone on with: its payment, or its ticket. */
function open(order: MbbvTransaction) {
  const id = order.transaction?.transaction_id
  const isPending = statusIs(order, Status.PENDING)
  if (isPending && isPaymentStarted(order)) resumePayment(order)
  else if (isPending || statusIs(order, Status.EXPIRED))
    RootNavigation.navigate('HomecomingSelectPayment', { id, expired: true })
  else if (statusIs(order, Status.PAID) || statusIs(order, Status.CANCELLED))
    RootNavigation.navigate('HomecomingRegistrationReceipt', { id })
}

/** The person's homecoming order, in the activity tab. */
export function HomecomingTransactionList() {
  const { data: order, error, refetch, isFetching } = useMBBVTransactionDetailQuery()
  return (
    <ScrollView
      contentContainerStyle={styles.list}
      refreshControl={<RefreshControl refreshing={isFetching} onRefresh={() => void refetch()} />}
    >
      {order ? <HomecomingTransactionListItem {...listItemOf(order)} onPress={() => open(order)} /> : null}
      {order || !error ? null : <LoadFailed error={error} onRetry={refetch} />}
      {order === null ? (
        <View style={styles.empty}>
          <CardEmpty imageName="emptyServices" text="Tidak ada transaksi" />
        </View>
      ) : null}
    </ScrollView>
  )
}

const { gutter, screenHeight } = appMetrics

const styles = StyleSheet.create({
  list: { padding: gutter.base },
  empty: { minHeight: screenHeight * 0.6, justifyContent: 'center' },
})
