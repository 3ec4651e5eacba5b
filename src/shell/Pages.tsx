import { useAtomValue } from 'jotai'
import type { ReactNode } from 'react'
import { isLoadingShownAtom, openDialogCountAtom, openWindowCountAtom } from '@/data/atoms'
import { Coverable } from '@/ui/pages/Coverable'

const IGNORE_PRESSES = { onClickCapture: (event: { stopPropagation: () => void }) => event.stopPropagation() }

/** Wraps all pages. Keeps Android's screen reader from reading them behind a dialog and pressing them during a request. */
export function Pages({ children }: { children: ReactNode }) {
  const isCovered = useAtomValue(openDialogCountAtom) > 0
  const isLoading = useAtomValue(isLoadingShownAtom)
  const hasWindow = useAtomValue(openWindowCountAtom) > 0
  // The loading overlay takes all touches, but a screen reader presses without one. A page's `Modal` is above the
  // overlay and stays usable: React passes its presses through here too. The page behind it can't be pressed anyway.
  return (
    <Coverable isCovered={isCovered} {...(isLoading && !hasWindow && IGNORE_PRESSES)}>
      {children}
    </Coverable>
  )
}
