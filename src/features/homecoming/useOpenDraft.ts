import { useEffect } from 'react'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { useDraft } from './draft'

/** The order that is being registered. Its pages are of no use without one: they lead to the programme's front door. */
export function useOpenDraft(navigation: ScreenNavigation) {
  const draft = useDraft()
  const isOpen = Boolean(draft.order_id)
  useEffect(() => {
    if (!isOpen) navigation.replace('HomecomingLanding')
  }, [isOpen, navigation])
  return draft
}
