import { useEffect, useEffectEvent } from 'react'
import { useGoBack } from '@/ui/headers/useGoBack'

/** Stands in for a page that was opened without what it needs, and goes back. */
export function LeavePage() {
  const goBack = useGoBack({})
  const leave = useEffectEvent(goBack)
  useEffect(() => leave(), [])
  return null
}
