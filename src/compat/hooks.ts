import { useMutation } from '@tanstack/react-query'
import { useDispatch } from 'react-redux'
import type { store } from '@/data/store'
import { dailyCheckinService, transactionService } from './services'

export const useAppDispatch = () => useDispatch<typeof store.dispatch>()

export const useCheckTransaction = () => useMutation({ mutationFn: transactionService.checkTransaction })

export const useToggleReminderMutation = () => useMutation({ mutationFn: dailyCheckinService.toggleReminder })
export const useTriggerCheckInMutation = () => useMutation({ mutationFn: dailyCheckinService.triggerCheckIn })

export { useFirebaseRemoteConfigQuery } from '@/data/queries/useRemoteConfigQuery'
