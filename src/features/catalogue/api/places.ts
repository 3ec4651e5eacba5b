import { blocking, IMPATIENT } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { getMotorCatalog, setMotorCatalog } from '@/data/purchase/motorCatalog'
import type { CatalogCity, CatalogProvince } from '@/data/records/catalogue'

type Id = number | string

const fetchProvinces = blocking(() =>
  FETCH.getCatalogProvince({ requestName: 'motorCatalogProvince', cache: true, ...IMPATIENT }, {}),
)
const fetchCities = blocking((province_id: Id) =>
  FETCH.getCatalogCity({ requestName: 'motorCatalogCity', ...IMPATIENT }, { province_id }),
)

/** The provinces in which motorcycles have a price. The catalogue keeps them. */
export async function loadProvinces(): Promise<CatalogProvince[]> {
  const held = getMotorCatalog().province
  if (held?.length) return held
  const { data: province = [] } = await fetchProvinces()
  await setMotorCatalog({ province })
  return province
}

/** The cities of the chosen province. Those the catalogue holds may be another one's. */
export async function loadCities(): Promise<CatalogCity[]> {
  const { city: held, provinceSelected } = getMotorCatalog()
  const wanted = provinceSelected?.id
  if (!wanted) return []
  if (held?.length && String(held[0]?.province_id) === String(wanted)) return held
  const { data: city = [] } = await fetchCities(wanted)
  if (getMotorCatalog().provinceSelected?.id === wanted) await setMotorCatalog({ city })
  return city
}
