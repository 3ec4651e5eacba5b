import { useEffect, useRef } from 'react'
import type { FlatList } from 'react-native'

/** Returns a ref for a list that scrolls to its top when `filterKey`, a text with its search and filters, changes. */
export function useScrollToTopOnChange(filterKey: string) {
  const listRef = useRef<FlatList>(null)
  const lastFilterKey = useRef(filterKey)
  useEffect(() => {
    if (lastFilterKey.current !== filterKey) listRef.current?.scrollToOffset({ offset: 0, animated: false })
    lastFilterKey.current = filterKey
  }, [filterKey])
  return listRef
}
