import { useIsFetching } from '@tanstack/react-query'
import { useEffect } from 'react'
import { useModalQueue } from '@/data/homeModals'
import { useDashboardState } from '@/data/hooks/useDashboardState'
import { Tracker } from '@/device/reports/tracker'

/** Lets the home page's waiting messages speak up once nothing loads any more, and reports that the app is in use. */
export function DashboardQueueManager() {
  const { isFocusedDashboard } = useDashboardState()
  const { startQueue } = useModalQueue()
  const isLoading = useIsFetching({ queryKey: ['dashboard'] }) > 0
  useEffect(() => {
    if (isFocusedDashboard && !isLoading) startQueue()
  }, [isFocusedDashboard, isLoading, startQueue])
  useEffect(() => void Tracker.lastActive(), [])
  return null
}
