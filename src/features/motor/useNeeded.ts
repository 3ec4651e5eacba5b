import { useEffect } from 'react'
import type { ScreenNavigation } from '@/data/navigation/feature'

/** A page that was opened without what it is about leads back. */
export function useNeeded(navigation: ScreenNavigation, needed: unknown) {
  const isMissing = !needed
  useEffect(() => {
    if (isMissing) navigation.goBack()
  }, [isMissing, navigation])
}
