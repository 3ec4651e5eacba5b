import { useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'

/** The provinces in which this dealer takes registrations. */
export const useAreaProvinceQuery = () =>
  useQuery({ queryKey: ['areaProvinces'], queryFn: () => FETCH.getAreaProvince() })
