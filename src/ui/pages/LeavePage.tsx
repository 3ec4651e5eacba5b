import { useEffect, useEffectEvent } from 'react'
import { alert } from '@/data/popups'
import { useGoBack } from '@/ui/headers/useGoBack'

/** Stands in for a page that was opened without what it needs, and goes back. What is gone meanwhile is told. */
export function LeavePage({ why }: { why?: string }) {
  const goBack = useGoBack({})
  const leave = useEffectEvent(() => {
    void goBack()
    if (why) alert(why)
  })
  useEffect(() => leave(), [])
  return null
}
