import { useFocusEffect } from '@react-navigation/native'
import { rodanaQueryClient } from '@/data/queryClient'
import { DEALER_MOTORS_KEY, motorKeys } from './api/keys'

const refetchStale = () => {
  for (const queryKey of [motorKeys.all, DEALER_MOTORS_KEY])
    rodanaQueryClient.refetchQueries({ queryKey, type: 'active', stale: true }, { cancelRefetch: false })
}

/** Whoever comes back to a list sees what has happened elsewhere in the meantime, at the dealer's too. */
export const useFreshOnFocus = () => useFocusEffect(refetchStale)
