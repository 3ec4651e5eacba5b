import { Suspense } from 'react'
import { HistoryTicketList, RegisteredEventListV2 } from '@/features/events'
import { CardEmpty } from '@/ui/CardEmpty'
import { Spinner } from '@/ui/kit/Spinner'
import type { PageProps } from './PagedChips'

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
export const HomecomingOrders = ({ navigation }: PageProps) => (
  <CardEmpty
    imageName="emptyServices"
    text="Tidak ada transaksi"
    hasButton
    buttonText="Lihat Event Mudik"
    onButtonPress={() => navigation.navigate('HomecomingLanding')}
  />
)
