import { useEffect, useEffectEvent } from 'react'
import { alert } from '@/data/popups'
import { useGoBack } from '@/ui/headers/useGoBack'

/** Replaces a page that was opened without the data it needs: goes back, and shows `message` if given. */
export function LeavePage({ message }: { message?: string }) {
  const goBack = useGoBack({})
  const leave = useEffectEvent(() => {
    void goBack()
    if (message) alert(message)
  })
  useEffect(() => leave(), [])
  return null
}
