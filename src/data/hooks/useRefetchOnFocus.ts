import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'

/** Whoever comes back to a page sees what has happened meanwhile. What the page is asking already isn't asked twice. */
export function useRefetchOnFocus(refetch: (how: { cancelRefetch: false }) => unknown, isWanted = true) {
  useFocusEffect(
    useCallback(() => {
      if (isWanted) void refetch({ cancelRefetch: false })
    }, [refetch, isWanted]),
  )
}
