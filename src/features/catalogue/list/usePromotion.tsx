import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import type { PopupBannerItem } from '@/data/records/home'
import type { PopupCategoryType } from '@/helpers/enums'
import { PopupBanner } from '@/ui/popups/PopupBanner'
import { findPromotion } from '../api/catalogue'

/** The promotion that may come up over a page of the catalogue; over no other that was opened meanwhile. */
export function usePromotion(category_id: PopupCategoryType) {
  const isFocused = useIsFocused()
  const [banner, setBanner] = useState<PopupBannerItem>()
  return {
    ask: async () => {
      if (banner) return
      try {
        const found = await findPromotion(category_id)
        setBanner((open) => open ?? found)
      } catch {
        // Nobody misses a promotion.
      }
    },
    popup: banner && isFocused ? <PopupBanner banner={banner} onClose={() => setBanner(undefined)} /> : null,
  }
}
