import { type ReactNode, useState } from 'react'
import { ScrollIntoView } from '@/ui/kit/ScrollIntoView'

interface AppearingFieldsProps {
  isShown: boolean
  children: ReactNode
}

/** Fields that the user's choice shows and hides. The page scrolls to them when they appear, but not when it opens. */
export function AppearingFields({ isShown, children }: AppearingFieldsProps) {
  const [wasHidden, setWasHidden] = useState(!isShown)
  if (!isShown && !wasHidden) setWasHidden(true)
  return isShown ? <ScrollIntoView after={wasHidden}>{children}</ScrollIntoView> : null
}
