import { getMotorCatalog, setMotorCatalog } from '@/data/motorCatalog'
import { RootNavigation } from '@/data/navigation/root'
import { customNavigate } from '@/data/navigationHelpers'
import type { CatalogCity, CatalogProvince, MotorCatalogProduct } from '@/data/records/catalogue'
import { openMotorDetail } from '@/features/catalogue'
import { NavType } from '@/helpers/enums'

/** A motorcycle as banners and strips promote it. */
export interface PromotedMotor {
  catalogue_id?: number | string
  name?: string
  city_id?: number | string | null
  city?: object
  province?: object
}

/** Opens the catalogue's page of the motorcycle, with the prices of the place that was chosen there last. */
export const initFetchMotorDetail = (product: PromotedMotor) =>
  openMotorDetail({
    variantId: product.catalogue_id ?? '',
    name: product.name,
    referenceId: getMotorCatalog().citySelected?.reference_id,
    lastSeen: product as MotorCatalogProduct,
  })

/** Prices differ from place to place: whoever is sent a motorcycle without one chooses it first. */
export async function goToCatalogH1Detail(product: PromotedMotor) {
  const { city_id, city, province } = product
  if (city_id && city && province) {
    await setMotorCatalog({ citySelected: city as CatalogCity, provinceSelected: province as CatalogProvince })
    return initFetchMotorDetail(product)
  }
  const customToggle = () => {
    customNavigate(null, { navType: NavType.BACK })
    initFetchMotorDetail(product)
  }
  RootNavigation.navigate('MotorCatalogFilter', { customToggle })
}
