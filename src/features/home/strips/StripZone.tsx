import type { ReactNode } from 'react'
import { appMetrics } from '@/ui/theme'
import { TourGuideZone } from '@/ui/tour/TourGuideZone'
import type { StripProps } from './stripProps'

interface StripZoneProps extends StripProps {
  title: string
  desc: string
  step: number
  /** There is something to point at. */
  isThere: boolean
  children: ReactNode
}

/** Lets the home page's tour point at a strip. */
export const StripZone = ({ zone = -1, tourKey, isThere, children, ...text }: StripZoneProps) =>
  tourKey && isThere ? (
    <TourGuideZone
      zone={zone}
      tourKey={tourKey}
      borderRadius={appMetrics.rounded.large}
      text={JSON.stringify({ ...text, showPagination: true, maxStep: 5 })}
    >
      {children}
    </TourGuideZone>
  ) : (
    children
  )
