import { useQuery } from '@tanstack/react-query'
import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { useRefetchOnFocus } from '@/data/hooks/useRefetchOnFocus'
import { pointsChanged } from '@/data/queries/points'
import { isSecondTry } from '@/data/request/once'
import { dataOf, found } from '@/data/services/answer'
import { formatPoints } from '@/helpers/numbers'

/** Game points and web games. */
export const useGameQuery = () =>
  useQuery({ queryKey: ['game'], queryFn: () => found(FETCH.getProfileGame({ loadingType: 'block' })) })

/** Game points as they are whenever the page comes to the front. */
export function useGameProfile() {
  const { data, error, refetch } = useGameQuery()
  useRefetchOnFocus(refetch)
  return { game: data?.data?.data, error, refetch }
}

export const useRateQuery = () =>
  useQuery({
    queryKey: ['gameConversionRate'],
    queryFn: async () => (await dataOf(FETCH.getGloConfig())).conversion_rate,
  })

/** Gives the Kirava points that were credited. */
export const convert = blocking(async (point: string) => {
  await isSecondTry('convertPoint', { point }, `${formatPoints(point)} Poin Game`)
  const { data } = await FETCH.convertPoint({}, { point })
  void pointsChanged()
  return data?.convert_result_point
})
