import type { CatalogCity, CatalogProvince, MotorCatalog } from '@/data/records/catalogue'
import type { LocationRecord } from '@/data/records/location'
import { store, useAppSelector } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { regionId } from '@/helpers/places'

const EMPTY: MotorCatalog = {}

/** What the motorcycle catalogue's pages hand to one another, as it is now. */
export const getMotorCatalog = (): MotorCatalog => store.getState().userFlow.motorCatalog ?? EMPTY

export const useMotorCatalog = (): MotorCatalog => useAppSelector(({ userFlow }) => userFlow.motorCatalog ?? EMPTY)

/** Merges into the record as it is at this moment: pages and answers fill it at the same time. */
export const setMotorCatalog = (changes: Partial<MotorCatalog>) =>
  userAction.set({ motorCatalog: { ...getMotorCatalog(), ...changes } })

/** Forgets every choice but the place: whoever has just chosen it passes the home page on the way to the motorcycle. */
export function dropMotorCatalog() {
  const { provinceSelected, citySelected } = getMotorCatalog()
  return userAction.set({ motorCatalog: { provinceSelected, citySelected } })
}

/**
 * A place as the location picker or the catalogue's own lists hold it, in the catalogue's form: `id` is what its lists
 * know the place by, `reference_id` the area whose prices count there.
 */
export function placeOfPrices({ province, city, region }: LocationRecord): {
  provinceSelected: CatalogProvince | null
  citySelected: CatalogCity | null
} {
  const provinceId = province?.province_id ?? province?.id
  const cityId = city?.city_id ?? city?.id
  const reference_id = regionId(region?.references_id) ?? (city as Partial<CatalogCity> | undefined)?.reference_id
  return {
    provinceSelected: provinceId ? { ...province, id: provinceId, name: province?.name ?? '' } : null,
    citySelected: cityId ? { ...city, id: cityId, name: city?.name ?? '', reference_id } : null,
  }
}
