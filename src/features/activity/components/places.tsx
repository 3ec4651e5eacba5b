import { Suspense } from 'react'
import { HistoryTicketList, RegisteredEventListV2 } from '@/features/events'
import { HomecomingTransactionList } from '@/features/homecoming'
import { Spinner } from '@/ui/kit/Spinner'

/** Tickets for events to come. */
export const Tickets = () => (
  <Suspense fallback={<Spinner />}>
    <RegisteredEventListV2 />
  </Suspense>
)

export const PastTickets = () => (
  <Suspense fallback={<Spinner />}>
    <HistoryTicketList />
  </Suspense>
)

/** The seat on a bus home for the holidays. */
export const HomecomingOrders = () => (
  <Suspense fallback={<Spinner />}>
    <HomecomingTransactionList />
  </Suspense>
)
