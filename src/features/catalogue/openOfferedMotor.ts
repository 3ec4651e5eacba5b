import { RootNavigation } from '@/data/navigation/root'
import { getMotorCatalog } from '@/data/purchase/motorCatalog'
import type { MotorCatalogProduct, RecommendedMotor } from '@/data/records/catalogue'
import { openMotorDetail } from './openMotorDetail'

interface OfferedMotor extends Pick<RecommendedMotor, 'city_id' | 'city' | 'province'> {
  variantId: number | string
  name?: string
  lastSeen?: MotorCatalogProduct
}

/** Opens a motorcycle with the price of the place it was offered for. Without one the person chooses it first. */
export function openOfferedMotor({ variantId, name, lastSeen, city_id, city, province }: OfferedMotor) {
  const motor = { variantId, name, lastSeen }
  if (city_id && city && province) {
    const choices = { citySelected: city, provinceSelected: province }
    return openMotorDetail({ ...motor, referenceId: city.reference_id, choices })
  }
  const customToggle = () => {
    RootNavigation.pop()
    openMotorDetail({ ...motor, referenceId: getMotorCatalog().citySelected?.reference_id })
  }
  RootNavigation.navigate('MotorCatalogFilter', { customToggle })
}
