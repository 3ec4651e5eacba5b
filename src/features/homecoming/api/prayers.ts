import { useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'

export const usePrayersQuery = () =>
  useQuery({
    queryKey: ['mbbv', 'prayers'],
    queryFn: async () => {
      const { data } = await FETCH.getPrayerHomecoming()
      return Array.isArray(data) ? data : []
    },
    gcTime: 0,
    refetchOnWindowFocus: false,
  })
