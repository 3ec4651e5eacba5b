import { useEffect, useRef } from 'react'
import type { FlatList } from 'react-native'

/** For a list that begins at its top whenever something else is asked of it. */
export function useFromTop(question: string) {
  const rows = useRef<FlatList>(null)
  const answered = useRef(question)
  useEffect(() => {
    if (answered.current !== question) rows.current?.scrollToOffset({ offset: 0, animated: false })
    answered.current = question
  }, [question])
  return rows
}
