import { useFocusEffect } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'
import { useCallback } from 'react'
import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { useGameQuery } from '@/data/queries/gamification'
import { pointsChanged } from '@/data/queries/points'
import { sendOnce } from '@/data/request/once'

/** Game points as they are whenever the page comes to the front. */
export function useGameProfile() {
  const { data, error, refetch } = useGameQuery()
  useFocusEffect(useCallback(() => void refetch(), [refetch]))
  return { game: data?.data?.data, error, refetch }
}

export const useRateQuery = () =>
  useQuery({
    queryKey: ['gameConversionRate'],
    queryFn: async () =>
      (await FETCH.getGloConfig({ requestName: 'getGloConfig', saveToredux: true })).data?.conversion_rate,
  })

const convertOnce = sendOnce((amount: { point: string }, header) =>
  FETCH.convertPoint({ requestName: 'convertPoint', saveToredux: false, header }, amount),
)

/** Gives the Kirava points that were credited. */
export const convert = blocking(async (point: string) => {
  const { data } = await convertOnce({ point })
  void pointsChanged()
  return data?.convert_result_point
})
