import { useFocusEffect } from '@react-navigation/native'
import { refetchStale } from '@/data/queries/queryClient'
import { MOTOR_DATA_KEYS } from './keys'

const freshen = () => refetchStale(...MOTOR_DATA_KEYS)

/** Whoever comes back to a page sees what has happened elsewhere in the meantime, at the dealer's too. */
export const useFreshOnFocus = () => useFocusEffect(freshen)
