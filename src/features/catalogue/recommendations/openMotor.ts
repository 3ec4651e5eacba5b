import { getMotorCatalog } from '@/data/motorCatalog'
import { RootNavigation } from '@/data/navigation/root'
import type { RecommendedMotor } from '@/data/records/catalogue'
import { openMotorDetail } from '../openMotorDetail'

/** Opens a recommended motorcycle with the price of its own place; one without a place asks for it first. */
export function openRecommendedMotor({
  id,
  variant_id: variantId = id,
  name,
  city_id,
  city,
  province,
}: RecommendedMotor) {
  if (city_id && city && province) {
    const choices = { citySelected: city, provinceSelected: province }
    return openMotorDetail({ variantId, name, referenceId: city.reference_id, choices })
  }
  RootNavigation.navigate('MotorCatalogFilter', {
    customToggle: () => {
      RootNavigation.pop()
      openMotorDetail({ variantId, name, referenceId: getMotorCatalog().citySelected?.reference_id })
    },
  })
}
