import { useSyncExternalStore } from 'react'
import { AppState } from 'react-native'
import { formatDate, readDate, wibNow } from '@/helpers/dates'

function onReturn(changed: () => void) {
  const subscription = AppState.addEventListener('change', changed)
  return () => subscription.remove()
}
const day = () => formatDate(wibNow(), 'YYYY-MM-DD')

/**
 * Today, also on a page that stays open past midnight. A component that reads the clock itself while it is drawn goes on
 * with what it read first: the compiler keeps that.
 */
export const useToday = (): Date => readDate(useSyncExternalStore(onReturn, day, day))
