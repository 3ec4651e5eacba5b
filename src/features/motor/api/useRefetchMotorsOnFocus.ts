import { useFocusEffect } from '@react-navigation/native'
import { refetchStale } from '@/data/queries/queryClient'
import { MOTOR_DATA_KEYS } from './keys'

const refetchStaleMotorData = () => refetchStale(...MOTOR_DATA_KEYS)

/**
 * Refetches stale data when the user returns to a page, because it may have changed elsewhere, also at the dealer's.
 */
export const useRefetchMotorsOnFocus = () => useFocusEffect(refetchStaleMotorData)
