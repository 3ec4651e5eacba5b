import { type ReactNode, Suspense } from 'react'
import { View } from 'react-native'
import { HistoryTicketList, RegisteredEventListV2 } from '@/features/events'
import { HomecomingTransactionList } from '@/features/homecoming'
import { Spinner } from '@/ui/kit/Spinner'
import { appMetrics, appStyles } from '@/ui/theme'

/** A list that keeps a page's distance from its top: the room under the chips is part of it. */
const Place = ({ children }: { children: ReactNode }) => (
  <View style={{ flex: 1, marginTop: -appMetrics.gutter.small }}>
    <Suspense fallback={<Spinner style={appStyles.flex1} />}>{children}</Suspense>
  </View>
)

/** Tickets for events to come. */
export const Tickets = () => (
  <Place>
    <RegisteredEventListV2 />
  </Place>
)

export const PastTickets = () => (
  <Place>
    <HistoryTicketList />
  </Place>
)

/** The seat on a bus home for the holidays. */
export const HomecomingOrders = () => (
  <Place>
    <HomecomingTransactionList />
  </Place>
)
