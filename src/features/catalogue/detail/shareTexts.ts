import { getMotorCatalog } from '@/data/purchase/motorCatalog'
import type { MotorCatalogProduct } from '@/data/records/catalogue'
import { store } from '@/data/store'
import { remoteConfigSelector } from '@/data/store/selectors'
import { buildConfig } from '@/device/system/build'
import { generateShareCatalogMessage } from '@/helpers/shareTexts'

/** What is sent to a friend: a text with a link that opens this motorcycle, or the link alone. */
export function composeShareableMessage(motor: MotorCatalogProduct, linkOnly = false): string {
  const { main_dealer_type, city_id: reference_id = '', variant_id = '' } = motor
  const { provinceSelected, citySelected } = getMotorCatalog()
  // The motorcycle itself knows only the area of its price, which is no city.
  const place = { province_id: provinceSelected?.id ?? '', city_id: citySelected?.id ?? '' }
  const info = {
    productName: main_dealer_type || '-',
    appName: buildConfig.AppName,
    navParams: {
      navigate: 'MotorCatalogDetail',
      navigateParams: { ...place, reference_id, variant_id },
    },
  }
  return generateShareCatalogMessage(info, remoteConfigSelector.getData(store.getState()).share_url, linkOnly)
}
