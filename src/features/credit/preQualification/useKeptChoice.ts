import { useEffect, useRef } from 'react'
import type { ScreenNavigation } from '@/data/navigation/feature'
import type { MotorOrderPayload } from '@/data/records/motorOrder'
import { store } from '@/data/store'
import { userAction } from '@/data/store/actions'
import type { UserFlow } from '@/data/store/userFlow'
import { getOrder } from '../application'

interface Kept extends Pick<UserFlow, 'motorCatalog' | 'ridingTest'> {
  order: Partial<MotorOrderPayload>
}

/**
 * The pages beneath, where the order was filled in, show what the catalogue holds. Whoever looks at other motorcycles and
 * takes none finds their own there again. Returns what is to be called before the catalogue opens.
 */
export function useKeptChoice(navigation: ScreenNavigation) {
  const kept = useRef<Kept>(undefined)
  useEffect(
    () =>
      navigation.addListener('focus', () => {
        if (!kept.current) return
        const { order, ...choice } = kept.current
        kept.current = undefined
        if (order === getOrder()) void userAction.set(choice)
      }),
    [navigation],
  )
  return () => {
    const { motorCatalog, ridingTest } = store.getState().userFlow
    kept.current = { order: getOrder(), motorCatalog, ridingTest }
  }
}
