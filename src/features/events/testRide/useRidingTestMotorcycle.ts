import { useState } from 'react'
import { useRideMotorsQuery } from '../api/checkIn'

type Id = number | string

/** The motorcycles behind an event's codes, and the person's choice among them. */
export function useRidingTestMotorcycle(given: { filters?: Id[] } = {}) {
  const options = { filters: given.filters ?? [] }
  const [selected, setSelected] = useState<string[]>([])
  const query = useRideMotorsQuery(options.filters)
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
