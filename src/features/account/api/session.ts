import { type UseMutationOptions, useMutation } from '@tanstack/react-query'
import { endSession } from '@/data/session'
import { authService } from './authService'

type LogoutOptions = Omit<UseMutationOptions<unknown, unknown, { silent?: boolean } | undefined>, 'mutationFn'>

/** Tells the backend that somebody leaves; `silent` leaves it untold. What happens on the device is the caller's. */
export const useLogoutMutation = (options?: LogoutOptions) =>
  useMutation({
    mutationFn: async (how?: { silent?: boolean }) => (how?.silent ? {} : authService.logout()),
    ...options,
  })

/** Leaving on the phone alone: the session ends, and the login page opens. */
export const useAuth = () => ({ logout: () => endSession() })
