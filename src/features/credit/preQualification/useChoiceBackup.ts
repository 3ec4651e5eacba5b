import { useEffect, useRef } from 'react'
import type { ScreenNavigation } from '@/data/navigation/feature'
import type { MotorOrderPayload } from '@/data/records/motorOrder'
import { store } from '@/data/store'
import { userAction } from '@/data/store/actions'
import type { UserFlow } from '@/data/store/userFlow'
import { getOrder } from '../application'

interface Backup extends Pick<UserFlow, 'motorCatalog' | 'ridingTest'> {
  order: Partial<MotorOrderPayload>
}

/**
 * Restores the user's choice if they look at other motorcycles without selecting one, as the order form underneath
 * shows whatever the `motorCatalog` record contains. Returns the function to call before the catalogue opens.
 */
export function useChoiceBackup(navigation: ScreenNavigation) {
  const backup = useRef<Backup>(undefined)
  useEffect(
    () =>
      navigation.addListener('focus', () => {
        if (!backup.current) return
        const { order, ...savedChoice } = backup.current
        backup.current = undefined
        if (order === getOrder()) void userAction.set(savedChoice)
      }),
    [navigation],
  )
  return () => {
    const { motorCatalog, ridingTest } = store.getState().userFlow
    backup.current = { order: getOrder(), motorCatalog, ridingTest }
  }
}
