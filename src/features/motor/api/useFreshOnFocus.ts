import { useFocusEffect } from '@react-navigation/native'
import { rodanaQueryClient } from '@/data/queries/queryClient'
import { MOTOR_DATA_KEYS } from './keys'

const refetchStale = () => {
  for (const queryKey of MOTOR_DATA_KEYS)
    rodanaQueryClient.refetchQueries({ queryKey, type: 'active', stale: true }, { cancelRefetch: false })
}

/** Whoever comes back to a page sees what has happened elsewhere in the meantime, at the dealer's too. */
export const useFreshOnFocus = () => useFocusEffect(refetchStale)
