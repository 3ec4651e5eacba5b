import { useIsFocused } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'
import { type ReactNode, useState } from 'react'
import { askPopupBanners } from '@/data/queries/banners'
import { popupCategoryType } from '@/helpers/enums'
import { PopupBanner } from '@/ui/popups/PopupBanner'

/**
 * The promotion that follows a registration, if there is one, and then what comes up after it. It doesn't follow anybody
 * to the next page.
 */
export function AddedMotorPromo({ children }: { children: ReactNode }) {
  const isFocused = useIsFocused()
  const [isClosed, setClosed] = useState(false)
  const { data, isPending } = useQuery({
    queryKey: ['popupBanner', popupCategoryType.ADD_MOTOR_COMPLETE],
    queryFn: () => askPopupBanners(popupCategoryType.ADD_MOTOR_COMPLETE),
    retry: false,
  })
  const banner = data?.data?.[0]
  if (isPending) return null

  return (
    <>
      {banner ? <PopupBanner banner={banner} visible={isFocused && !isClosed} onClose={() => setClosed(true)} /> : null}
      {banner && !isClosed ? null : children}
    </>
  )
}
