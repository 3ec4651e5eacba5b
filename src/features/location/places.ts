import type { CityRecord, ProvinceRecord } from '@/data/endpoints/location'
import { FETCH } from '@/data/fetch'
import { rodanaQueryClient } from '@/data/queries/queryClient'
import type { PickerOption } from '@/data/records/location'

type Id = number | string

const HOUR = 3_600_000

/** Lists differ in how they name a place's fields; screens read `id` and `code`. */
const placeOption = (kind: 'province' | 'city', place: object): PickerOption => {
  const record = place as Record<string, Id | undefined>
  const id = record.id ?? record[`${kind}_id`]
  const code = record.code ?? record[`${kind}_code`]
  const name = record.name ?? record[`${kind}_name`]
  return { id, code: code as string, name: name as string, data: { ...record, id, code } }
}
export const provinceOption = (province: object) => placeOption('province', province)
export const cityOption = (city: object) => placeOption('city', city)

/** The provinces in which motorcycles and packages have a price. */
export const loadCatalogProvinces = async (requestName: string): Promise<ProvinceRecord[]> =>
  (await FETCH.getCatalogProvince({ requestName, cache: true }, {})).data ?? []

/** Their cities. Each province has a list of its own, so that a late answer can't pass for another's. */
export const loadCatalogCities = (requestName: string, province_id: Id): Promise<CityRecord[]> =>
  rodanaQueryClient.fetchQuery({
    queryKey: ['location', 'catalogCities', String(province_id)],
    queryFn: async () => (await FETCH.getCatalogCity({ requestName }, { province_id })).data ?? [],
    staleTime: HOUR,
  })
