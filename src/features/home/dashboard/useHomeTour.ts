import { useIsFetching } from '@tanstack/react-query'
import { type RefObject, useEffect, useEffectEvent } from 'react'
import type { ScrollView } from 'react-native'
import { hideOtherMenuSheet } from '@/data/atoms'
import { useProfileQuery } from '@/data/queries/useProfile'
import { useAppSelector } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { useShownNotifications } from '@/device/messages/notifications'
import { motorKeys, useMotorQuery, useMotorTrackingOrderQuery } from '@/features/motor'
import { tourRegistry } from '@/ui/tour/registry'
import { useCatalogH1DashboardQuery, useCatalogH3DashboardQuery, useTileMenu } from '../api'
import { TOUR_KEY } from './tour'
import { useDashboard } from './useDashboard'

/** So long the last sections may take to find their places. */
const SETTLING = 250

/** Shows a newcomer around the home page, once, as soon as everything that the tour points at is there. */
export function useHomeTour(scroll: RefObject<ScrollView | null>, tourKey = TOUR_KEY) {
  const { isFocusedDashboard, hasCoachmarkShowed, isComplete, tourCanStart, tourStart, tourEventEmitter } =
    useDashboard(tourKey)
  const isDue = !hasCoachmarkShowed
  const pointedAt = [
    useCatalogH1DashboardQuery({ enabled: isDue }),
    useCatalogH3DashboardQuery({ enabled: isDue }),
    useMotorQuery(),
    useTileMenu().tileMenuQuery,
    useMotorTrackingOrderQuery(),
    useProfileQuery(),
  ]
  const isLoaded = pointedAt.every(({ status }) => status === 'success')
  const isLoadingMotors = useIsFetching({ queryKey: motorKeys.all }) > 0
  // What somebody has just opened over the page, or is being told, comes first.
  const isServing = useAppSelector(({ services }) => services.visible)
  const isTold = useShownNotifications().length > 0
  const isFree = isFocusedDashboard && !isServing && !isTold
  const canBegin = isDue && isLoaded && !isLoadingMotors && isFree && isComplete && tourCanStart

  const begin = useEffectEvent(() => {
    // Answers that come anew meanwhile must not send anybody back to the first stop.
    if (tourRegistry.running()?.tourKey !== tourKey) tourStart(undefined, scroll.current)
  })
  useEffect(() => {
    if (!canBegin) return
    hideOtherMenuSheet()
    const timer = setTimeout(begin, SETTLING)
    return () => clearTimeout(timer)
  }, [canBegin])

  const end = useEffectEvent(() => {
    userAction.setWalkthroughHome()
    scroll.current?.scrollTo({ y: 0 })
  })
  const isPossible = isDue && isFocusedDashboard
  useEffect(() => {
    if (!isPossible) return
    const onStop = () => end()
    tourEventEmitter.on('stop', onStop)
    return () => {
      tourEventEmitter.off('stop', onStop)
      // Whoever is led away in the middle of it sees it another time.
      tourRegistry.stop(tourKey)
    }
  }, [isPossible, tourEventEmitter, tourKey])
}
