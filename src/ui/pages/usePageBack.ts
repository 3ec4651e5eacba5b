import { useBack } from '@/device/system/back'
import { useIsInFront } from '@/ui/pages/useIsInFront'

/** What the phone's back button does while the page around is in front. */
export const usePageBack = (leave: () => unknown) =>
  useBack(() => {
    leave()
    return true
  }, useIsInFront())
