import { useEffect, useEffectEvent } from 'react'
import { showModal } from '@/data/queue'
import type { ProfileEditParams } from '../params'

/** Reminds of the driving licence as soon as the page has loaded, when the page was opened for that. */
export function useSimReminder(params: ProfileEditParams, isReady: boolean) {
  const remind = useEffectEvent(() => {
    if (!params?.showModal) return
    showModal({
      title: 'Yuk Perpanjang SIMKmu',
      text: 'Agar berkendara dengan\ntenang dan nyaman',
      iconName: 'img-attention',
      buttonText: 'Mengerti',
    })
  })
  useEffect(() => {
    if (isReady) remind()
  }, [isReady])
}
