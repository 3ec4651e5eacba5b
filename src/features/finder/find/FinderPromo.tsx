import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import type { PopupBannerItem } from '@/data/records/home'
import { bannerService } from '@/data/services/bannerService'
import { popupCategoryType } from '@/helpers/enums'
import { PopupBanner } from '@/ui/popups/PopupBanner'

/** The finder's promotion, if there is one: asked for at every visit, and gone with it. */
export function FinderPromo() {
  const [banner, setBanner] = useState<PopupBannerItem>()
  const visit = useCallback(() => {
    let isHere = true
    bannerService.getPopupBanners({ category_id: popupCategoryType.FIND_NETWORK }).then(
      ({ data }) => isHere && setBanner(data?.[0]),
      () => undefined,
    )
    return () => {
      isHere = false
      setBanner(undefined)
    }
  }, [])
  useFocusEffect(visit)
  return banner ? <PopupBanner banner={banner} onClose={() => setBanner(undefined)} /> : null
}
