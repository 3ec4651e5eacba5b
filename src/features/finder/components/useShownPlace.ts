import { useState } from 'react'
import type { TorveRecord } from '@/data/records/finder'
import { usePlaceQuery } from '../api'

interface Shown {
  entry?: TorveRecord
  isOpen: boolean
  /** The backend knows more of the place than the list. */
  hasDetails: boolean
}

/** The place in the sheet. It stays there while the sheet sinks, and its details are those of no other place. */
export function useShownPlace() {
  const [{ entry, isOpen, hasDetails }, setShown] = useState<Shown>({ isOpen: false, hasDetails: true })
  const query = usePlaceQuery(hasDetails ? entry?.id : undefined)
  return {
    /** As the list has it, or no more than its id. */
    entry,
    isOpen,
    details: hasDetails ? query.data : entry,
    isLoading: hasDetails && query.isFetching && !query.data,
    /** What is known already stays, also when a fresh look at it fails. */
    error: query.data ? null : query.error,
    retry: () => query.refetch(),
    open: (place: TorveRecord, hasDetails = true) => {
      setShown({ entry: place, isOpen: true, hasDetails })
      if (query.isError && place.id === entry?.id) query.refetch()
    },
    close: () => setShown((shown) => ({ ...shown, isOpen: false })),
    forget: () => setShown({ isOpen: false, hasDetails: true }),
  }
}
