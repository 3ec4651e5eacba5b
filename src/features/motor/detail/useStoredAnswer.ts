import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { fetchAction } from '@/data/store/actions'

/**
 * The pages of the free-service coupons read in the `fetch` slice what the page of their motorcycle has loaded. Nothing
 * of another motorcycle stays there.
 */
export function useStoredAnswer(requestName: string, data: unknown) {
  const isFocused = useIsFocused()
  useEffect(() => {
    if (!isFocused) return
    if (data) fetchAction.requestSuccess({ status: 1, data }, requestName, Date.now())
    else fetchAction.requestClear(requestName)
  }, [isFocused, requestName, data])
}
