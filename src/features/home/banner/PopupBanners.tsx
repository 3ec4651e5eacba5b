import { useIsFetching } from '@tanstack/react-query'
import { useAtomValue } from 'jotai'
import { useEffect, useEffectEvent, useRef } from 'react'
import { modalAtom } from '@/data/atoms'
import { useDashboardState } from '@/data/hooks/useDashboardState'
import { PopupBanner } from '@/ui/popups/PopupBanner'
import { usePopupBannerQueue } from './usePopupBannerQueue'

/** Answers may bring up the app's own messages: so long nothing must happen after the last one. */
const QUIET = 400

/**
 * Brings up a promotion whenever somebody comes to the home page, once its tour is over. It waits for a quiet moment and
 * gives way to the app's own messages.
 */
export function PopupBanners() {
  const { bannerQueue, currentBanner, isOpen, showNextBanner, handleClose, handleDetail } = usePopupBannerQueue()
  const { isFocusedDashboard, hasCoachmarkShowed } = useDashboardState()
  const hasModal = useAtomValue(modalAtom).visible
  const isQuiet = useIsFetching() === 0 && !hasModal

  const isDue = useRef(false)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each coming, and each change of what waits, is an occasion
  useEffect(() => {
    isDue.current = isFocusedDashboard && hasCoachmarkShowed && !isOpen
  }, [isFocusedDashboard, hasCoachmarkShowed, bannerQueue])
  const show = useEffectEvent(() => {
    if (!isDue.current) return
    isDue.current = false
    showNextBanner()
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: as above
  useEffect(() => {
    if (!isQuiet) return
    const timer = setTimeout(show, QUIET)
    return () => clearTimeout(timer)
  }, [isQuiet, isFocusedDashboard, hasCoachmarkShowed, bannerQueue])

  if (!currentBanner) return null
  const isInSight = isFocusedDashboard && !hasModal
  return <PopupBanner banner={currentBanner} visible={isInSight} onClose={handleClose} onDetail={handleDetail} />
}
