import { useState } from 'react'
import type { TorveRecord } from '@/data/records/finder'
import { usePlaceQuery } from '../api'
import { ALL, type FinderTab, isElectric, isGas } from '../find/tabs'

interface Shown {
  entry?: TorveRecord
  isOpen: boolean
  /** The kind of places among which it was chosen. */
  tab: FinderTab
}

/** The place in the sheet. It stays there while the sheet sinks, and its details are those of no other place. */
export function useShownPlace() {
  const [{ entry, isOpen, tab }, setShown] = useState<Shown>({ isOpen: false, tab: ALL })
  // Stations have no details but those of the list.
  const query = usePlaceQuery(isGas(tab) ? undefined : entry?.id)
  const listed = isGas(tab) || isElectric(tab) ? entry : undefined
  // A workshop may have the number of an electric point.
  const details = listed && listed.name !== query.data?.name ? listed : query.data
  return {
    /** As the list has it, or no more than its id. */
    entry,
    isOpen,
    details,
    isLoading: query.isFetching && !details,
    /** What is known already stays, also when a fresh look at it fails. */
    error: details ? null : query.error,
    retry: () => query.refetch(),
    open: (place: TorveRecord, kind = ALL) => {
      setShown({ entry: place, isOpen: true, tab: kind })
      if (query.isError && place.id === entry?.id) query.refetch()
    },
    close: () => setShown((shown) => ({ ...shown, isOpen: false })),
    forget: () => setShown({ isOpen: false, tab: ALL }),
  }
}
