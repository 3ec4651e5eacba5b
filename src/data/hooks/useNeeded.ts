import { useEffect } from 'react'
import type { ScreenNavigation } from '@/data/navigation/feature'

/** A page without what it is about leads back. One that another page lies over waits until that has gone. */
export function useNeeded(navigation: ScreenNavigation, needed: unknown) {
  const isMissing = !needed
  useEffect(() => {
    if (!isMissing) return
    if (navigation.isFocused()) navigation.goBack()
    else return navigation.addListener('focus', () => navigation.goBack())
  }, [isMissing, navigation])
}
