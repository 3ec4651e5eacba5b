import { useMotorCatalog } from '@/data/purchase/motorCatalog'
import type { MotorCatalogProduct } from '@/data/records/catalogue'
import { useAppSelector } from '@/data/store'
import { remoteConfigSelector } from '@/data/store/selectors'
import { buildConfig } from '@/device/system/build'
import { generateShareCatalogMessage } from '@/helpers/trade/shareTexts'

/** What is sent to a friend: a text with a link that opens this motorcycle at this place's price, or the link alone. */
export function useShareTexts({ main_dealer_type, city_id = '', variant_id = '' }: MotorCatalogProduct) {
  const { provinceSelected, citySelected } = useMotorCatalog()
  const shareUrl = useAppSelector((state) => remoteConfigSelector.getData(state).share_url)
  const info = {
    productName: main_dealer_type || '-',
    appName: buildConfig.AppName,
    navParams: {
      navigate: 'MotorCatalogDetail',
      navigateParams: {
        // The motorcycle itself knows only the area of its price, which is no city.
        province_id: provinceSelected?.id ?? '',
        city_id: citySelected?.id ?? '',
        reference_id: city_id,
        variant_id,
      },
    },
  }
  return {
    shareableMessage: generateShareCatalogMessage(info, shareUrl),
    shareableLink: generateShareCatalogMessage(info, shareUrl, true),
  }
}
