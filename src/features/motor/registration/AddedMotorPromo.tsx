import { useIsFocused } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { handlePopupActionDetail, type PopupAction } from '@/data/navigationHelpers'
import { bannerService } from '@/data/services/bannerService'
import { store } from '@/data/store'
import { profileSelector } from '@/data/store/selectors'
import { popupCategoryType } from '@/helpers/enums'
import { BannerPopup } from '@/ui/BannerPopup'
import { PopupBlock } from '@/ui/PopupBlock'
import { appMetrics } from '@/ui/theme'

interface PopupBanner extends PopupAction {
  banner_image?: string
  bannerImg?: string
  skip_text?: string
  action_text?: string
}

const WIDTH = appMetrics.screenWidth - 4 * appMetrics.gutter.base
const SIZE = { newWidth: WIDTH, height: (WIDTH * 270) / 180 }

/** The promotion that follows a registration, if there is one. It doesn't follow anybody to the next page. */
export function AddedMotorPromo({ navigation }: { navigation: ScreenNavigation }) {
  const isFocused = useIsFocused()
  const [isClosed, setClosed] = useState(false)
  const { data } = useQuery({
    queryKey: ['popupBanner', popupCategoryType.ADD_MOTOR_COMPLETE],
    queryFn: () => bannerService.getPopupBanners({ category_id: popupCategoryType.ADD_MOTOR_COMPLETE }),
    retry: false,
  })
  const banner: PopupBanner | undefined = data?.data?.[0]
  if (!banner) return null

  const close = () => setClosed(true)
  return (
    <PopupBlock visible={isFocused && !isClosed} onBodyPress={close}>
      <BannerPopup
        imageSize={SIZE}
        imageUrl={banner.banner_image || banner.bannerImg}
        skipText={banner.skip_text || 'Lewati'}
        skipAction={close}
        actionText={banner.action_text || 'Detail'}
        detailAction={() => {
          close()
          handlePopupActionDetail(navigation, banner, profileSelector.getProfileData(store.getState()))
        }}
      />
    </PopupBlock>
  )
}
