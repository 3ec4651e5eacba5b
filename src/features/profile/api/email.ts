import { useMutation } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'

/** A mail with a link goes to the account's address, which is told only to know later where it went. */
export const useEmailVerificationMutation = () =>
  useMutation({ mutationFn: (_address: string) => FETCH.emailVerification() })
