import { useIsFocused } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'
import { type ReactNode, useState } from 'react'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { handlePopupActionDetail } from '@/data/offerButton'
import { bannerService } from '@/data/services/bannerService'
import { store } from '@/data/store'
import { profileSelector } from '@/data/store/selectors'
import { popupCategoryType } from '@/helpers/enums'
import { PopupBanner } from '@/ui/popups/PopupBanner'

interface Props {
  navigation: ScreenNavigation
  /** What comes up after it, or at once when there is none. */
  children: ReactNode
}

/** The promotion that follows a registration, if there is one. It doesn't follow anybody to the next page. */
export function AddedMotorPromo({ navigation, children }: Props) {
  const isFocused = useIsFocused()
  const [isClosed, setClosed] = useState(false)
  const { data, isPending } = useQuery({
    queryKey: ['popupBanner', popupCategoryType.ADD_MOTOR_COMPLETE],
    queryFn: () => bannerService.getPopupBanners({ category_id: popupCategoryType.ADD_MOTOR_COMPLETE }),
    retry: false,
  })
  const banner = data?.data?.[0]
  if (isPending) return null

  const close = () => setClosed(true)
  return (
    <>
      {banner ? (
        <PopupBanner
          banner={banner}
          visible={isFocused && !isClosed}
          onClose={close}
          onDetail={() => {
            close()
            handlePopupActionDetail(navigation, banner, profileSelector.getProfileData(store.getState()))
          }}
        />
      ) : null}
      {banner && !isClosed ? null : children}
    </>
  )
}
