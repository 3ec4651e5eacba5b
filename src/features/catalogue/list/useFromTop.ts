import { useEffect, useRef } from 'react'
import type { FlatList } from 'react-native'

/** For a list that begins at its top whenever something else is asked of it. */
export function useFromTop(question: string) {
  const rows = useRef<FlatList>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: whatever was asked before
  useEffect(() => rows.current?.scrollToOffset({ offset: 0, animated: false }), [question])
  return rows
}
