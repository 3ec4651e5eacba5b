import { keepPreviousData, useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { FETCH } from '@/data/fetch'

type Id = number | string

/** The motorcycles behind an event's codes, and the person's choice among them. */
export function useRidingTestMotorcycle(given: { filters?: Id[] } = {}) {
  const options = { filters: given.filters ?? [] }
  const [selected, setSelected] = useState<string[]>([])
  const query = useQuery({
    queryKey: ['ridingTestMotor', options.filters],
    queryFn: async () => {
      const body = { riding_test_motorcycle: options.filters }
      return (await FETCH.ridingTestMotor({}, body)).data ?? []
    },
    enabled: options.filters.length > 0,
    placeholderData: keepPreviousData,
  })
  const datas = query.data ?? []
  return {
    datas,
    selected,
    selectedData: datas.filter(({ id }) => selected.includes(String(id))),
    loading: query.isLoading,
    fetching: query.isFetching,
    error: query.error,
    options,
    getData: query.refetch,
    select: (id: string) =>
      setSelected((old) => (old.includes(id) ? old.filter((known) => known !== id) : [...old, id])),
  }
}
