import { useDashboardState } from '@/data/hooks/useDashboardState'
import { useTourGuideController } from '@/ui/tour/useTourGuideController'
import { LAYOUT_A, LAYOUT_B, sectionComponents } from './layouts'
import { TOUR_KEY } from './tour'

export { TOUR_KEY }

/** What the home page is made of, and the controls of its tour. A section that needs to know of focus or tour reads `useDashboardState`. */
export function useDashboard(tourKey = TOUR_KEY) {
  const state = useDashboardState()
  const { canStart, start, eventEmitter } = useTourGuideController(tourKey)
  return {
    ...state,
    tourCanStart: canStart,
    tourStart: start,
    tourEventEmitter: eventEmitter,
    sectionComponents,
    LAYOUT_A,
    LAYOUT_B,
  }
}
