import { useState } from 'react'
import type { TorveRecord } from '@/data/records/torve'
import { usePlaceQuery } from './api'

/** The place in the sheet. It stays there while the sheet sinks, and its details are those of no other place. */
export function useShownPlace({ hasDetails = true } = {}) {
  const [{ entry, isOpen }, setShown] = useState<{ entry?: TorveRecord; isOpen: boolean }>({ isOpen: false })
  const query = usePlaceQuery(hasDetails ? entry?.id : undefined)
  return {
    /** As the list has it, or no more than its id. */
    entry,
    isOpen,
    details: hasDetails ? query.data : entry,
    isLoading: hasDetails && query.isFetching && !query.data,
    error: query.error,
    retry: () => query.refetch(),
    open: (place: TorveRecord) => {
      setShown({ entry: place, isOpen: true })
      if (query.isError && place.id === entry?.id) query.refetch()
    },
    close: () => setShown((shown) => ({ ...shown, isOpen: false })),
  }
}
