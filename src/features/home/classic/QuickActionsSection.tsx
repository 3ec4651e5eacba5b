import type { ComponentProps } from 'react'
import { QuickAccessSection } from '../sections/QuickAccessSection'

/** What waits for the person, under the older home page's title. */
export const QuickActionsSection = ({ ref }: Pick<ComponentProps<typeof QuickAccessSection>, 'ref'>) => (
  <QuickAccessSection ref={ref} titleFirstWord="Akses" title="Cepat" />
)
