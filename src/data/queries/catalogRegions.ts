import { useQuery } from '@tanstack/react-query'
import { IMPATIENT } from '@/data/blocking'
import { FETCH } from '@/data/fetch'

type Id = number | string

// Where the catalogue delivers to. Each list belongs to the place above it, so nobody is offered another one's.

const HOUR = 3_600_000
const key = (...of: string[]) => ['catalogRegions', ...of]

export const useCatalogProvinces = () =>
  useQuery({
    queryKey: key('provinces'),
    queryFn: () => FETCH.getCatalogProvince({ requestName: 'provinces', saveToredux: true, ...IMPATIENT }, {}),
    staleTime: HOUR,
  })

export const useCatalogCities = (province_id?: Id) =>
  useQuery({
    queryKey: key('cities', String(province_id)),
    queryFn: () => FETCH.getCatalogCity({ requestName: 'cityList', saveToredux: true, ...IMPATIENT }, { province_id }),
    enabled: province_id !== undefined,
    staleTime: HOUR,
  })

export const useCatalogDistricts = (city?: Id) =>
  useQuery({
    queryKey: key('districts', String(city)),
    queryFn: () => FETCH.getSubdistrict({ requestName: 'subdistrictList', saveToredux: true, ...IMPATIENT }, {}, city),
    enabled: city !== undefined,
    staleTime: HOUR,
  })
