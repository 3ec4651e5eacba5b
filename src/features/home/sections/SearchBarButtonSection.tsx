import { TourGuideZone } from '@/ui/TourGuideZone'
import { appMetrics } from '@/ui/theme'
import { SearchBarButton } from '../search/SearchBarButton'
import type { RotationStyle } from '../search/useRotation'

interface SearchBarButtonSectionProps {
  tourKey?: string
  animationType?: RotationStyle
}

const TOUR_STEP = JSON.stringify({ title: 'Search In Apps', desc: 'Kamu bisa mencari motor, servis, oli, dll' })

/** The way into the search. */
export function SearchBarButtonSection({ tourKey, animationType = 'slide-up' }: SearchBarButtonSectionProps) {
  const bar = <SearchBarButton navTo="SearchInApps" animationType={animationType} suggests={false} />
  if (!tourKey) return bar
  return (
    <TourGuideZone zone={8} tourKey={tourKey} text={TOUR_STEP} borderRadius={appMetrics.rounded.base}>
      {bar}
    </TourGuideZone>
  )
}
