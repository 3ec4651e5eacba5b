import { useFocusEffect } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'
import { useCallback } from 'react'
import { FETCH } from '@/data/fetch'
import { useAuthRedux } from '@/data/queries/useAuthRedux'

/** How many lines the cart of the parts shop has; asked for again whenever the page comes and goes. */
export function useCartCount(enabled: boolean): number {
  const { isLogin } = useAuthRedux()
  const isAsking = enabled && isLogin
  const { data, isError, refetch } = useQuery({
    queryKey: ['catalogCart', 'count'],
    queryFn: () => FETCH.catalogCartList({ requestName: 'catalogCartList' }, {}),
    select: ({ items }) => (Array.isArray(items) ? items.length : 0),
    enabled: isAsking,
  })
  useFocusEffect(
    useCallback(() => {
      if (!isAsking) return
      refetch()
      return () => void refetch()
    }, [isAsking, refetch]),
  )
  return isError ? 0 : (data ?? 0)
}
