import type { ComponentType } from 'react'
import { useTourGuideController } from '@/ui/tour/useTourGuideController'

type Controller = ReturnType<typeof useTourGuideController>

export interface TourProps {
  tourCanStart: Controller['canStart']
  tourStart: Controller['start']
  tourStop: Controller['stop']
  tourEventEmitter: Controller['eventEmitter']
}

/**
 * Hands a screen the controls of its tour, where it can't call `useTourGuideController` itself. What the screen is given
 * goes first.
 */
export function withTourHOC<Props extends Partial<TourProps>>(Component: ComponentType<Props>, tourKey: string) {
  return function WithTour(props: Omit<Props, keyof TourProps> & Partial<TourProps>) {
    const { canStart, start, stop, eventEmitter } = useTourGuideController(tourKey)
    const tour: TourProps = {
      tourCanStart: canStart,
      tourStart: start,
      tourStop: stop,
      tourEventEmitter: eventEmitter,
    }
    return <Component {...({ ...tour, ...props } as unknown as Props)} />
  }
}
