import { useEffect, useState } from 'react'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { useDraft } from './draft'
import { openFrontDoor } from './targets'

/** The order that is being registered. Its pages are of no use without one: they lead to the programme's front door. */
export function useOpenDraft(navigation: ScreenNavigation) {
  const draft = useDraft()
  // As the page opened: an order that goes later goes with the whole session.
  const [isOpen] = useState(Boolean(draft.order_id))
  useEffect(() => {
    if (!isOpen) openFrontDoor(navigation)
  }, [isOpen, navigation])
  return draft
}
