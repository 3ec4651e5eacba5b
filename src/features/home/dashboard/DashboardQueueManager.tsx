import { useIsFetching } from '@tanstack/react-query'
import { useEffect } from 'react'
import { useDashboardState } from '@/data/dashboard'
import { useModalQueue } from '@/data/modalQueue'

/** Lets the home page's waiting messages speak up once nothing loads any more. */
export function DashboardQueueManager() {
  const { isFocusedDashboard } = useDashboardState()
  const { startQueue } = useModalQueue()
  const isLoading = useIsFetching({ queryKey: ['dashboard'] }) > 0
  useEffect(() => {
    if (isFocusedDashboard && !isLoading) startQueue()
  }, [isFocusedDashboard, isLoading, startQueue])
  return null
}
