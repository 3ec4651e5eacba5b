import { getMotorCatalog } from '@/data/motorCatalog'
import type { MotorCatalogProduct } from '@/data/records/catalogue'
import { store } from '@/data/store'
import { remoteConfigSelector } from '@/data/store/selectors'
import { buildConfig } from '@/device/build'
import { generateShareCatalogMessage } from '@/helpers/shareTexts'

/** What is sent to a friend: a text with a link that opens this motorcycle, or the link alone. */
export function composeShareableMessage(motor: MotorCatalogProduct, linkOnly = false): string {
  const { main_dealer_type, city_id = '', variant_id = '' } = motor
  const province_id = getMotorCatalog().provinceSelected?.id ?? ''
  const info = {
    productName: main_dealer_type || '-',
    appName: buildConfig.AppName,
    navParams: {
      navigate: 'MotorCatalogDetail',
      navigateParams: { city_id, province_id, reference_id: city_id, variant_id },
    },
  }
  return generateShareCatalogMessage(info, remoteConfigSelector.getData(store.getState()).share_url, linkOnly)
}
