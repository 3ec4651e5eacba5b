import { useBack } from '@/device/system/back'
import { useIsInFront } from '@/ui/pages/useIsInFront'

/**
 * What the phone's back button does while the page around is in front. It listens as long as the page is there: whoever comes
 * back to a page with a sheet closes that first, which has listened for a shorter time.
 */
export function usePageBack(leave: () => unknown, enabled = true) {
  const isInFront = useIsInFront()
  useBack(() => {
    if (isInFront) leave()
    return isInFront
  }, enabled)
}
