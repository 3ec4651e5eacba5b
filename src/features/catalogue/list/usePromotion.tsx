import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { FETCH } from '@/data/fetch'
import { handlePopupActionDetail } from '@/data/offerButton'
import type { PopupBannerItem } from '@/data/records/home'
import { store } from '@/data/store'
import { profileSelector } from '@/data/store/selectors'
import type { PopupCategoryType } from '@/helpers/enums'
import { PopupBanner } from '@/ui/popups/PopupBanner'

/** The promotion that may come up over a page of the catalogue; over no other that was opened meanwhile. */
export function usePromotion(category_id: PopupCategoryType) {
  const isFocused = useIsFocused()
  const [banner, setBanner] = useState<PopupBannerItem>()
  const close = () => setBanner(undefined)
  return {
    ask: async () => {
      if (banner) return
      try {
        const { data } = await FETCH.getPopupPromo({}, { category_id })
        setBanner((open) => open ?? data?.[0])
      } catch {
        // Nobody misses a promotion.
      }
    },
    popup:
      banner && isFocused ? (
        <PopupBanner
          banner={banner}
          onClose={close}
          onDetail={() => {
            close()
            handlePopupActionDetail(null, banner, profileSelector.getProfileData(store.getState()))
          }}
        />
      ) : null,
  }
}
