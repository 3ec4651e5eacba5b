import { useBack } from '@/device/system/back'
import { useIsInFront } from '@/ui/pages/useIsInFront'

/**
 * What the phone's back button does while the page around is in front. It subscribes once, not with each return to the page: a
 * sheet that is still open there has subscribed later, and is asked first.
 */
export function usePageBack(leave: () => unknown, enabled = true) {
  const isInFront = useIsInFront()
  useBack(() => {
    if (isInFront) leave()
    return isInFront
  }, enabled)
}
