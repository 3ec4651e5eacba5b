import { useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'

export const usePrayersQuery = () =>
  useQuery({
    queryKey: ['mbbv', 'prayers'],
    queryFn: async () => (await FETCH.getPrayerHomecoming()).data ?? [],
    gcTime: 0,
    refetchOnWindowFocus: false,
  })
