import { useMutation, useQuery } from '@tanstack/react-query'
import { appStore, tempTokenAtom } from '@/data/atoms'
import { askAnew } from '@/data/queries/queryClient'
import { PROFILE_QUERY_KEY } from '@/data/queries/useProfile'
import type { OtpEvent } from '@/data/records/account'
import { store } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { isEmpty } from '@/helpers/lists'
import { emailForOtp, startOtpRoad } from '../code/otp'
import { isPinEnabledFromSetting } from '../pin/pin'
import { accountRequests, getDecriptedData, getTokenFromResponse } from './requests'

/**
 * The person of a proven number is signed in; where a new account needs a PIN, once that is there. A right code may bring no
 * new token: then the one since the registration goes on.
 */
export async function takeSession(proven?: string | null) {
  const token = proven || store.getState().userFlow.token
  if (!token) throw new Error('Terjadi kesalahan saat verifikasi')
  const { isPinEnabled, pinSetting } = isPinEnabledFromSetting()
  await userAction.setToken(token, !(isPinEnabled && pinSetting.pinRegister))
  askAnew(PROFILE_QUERY_KEY)
}

/** A proven code may bring a token for one new password: nobody is signed in by it. Else the backend remembers the code. */
export const keepPasswordToken = (token: string | null = null) => appStore.set(tempTokenAtom, token)

export const isSignInEvent = (event: OtpEvent) => event === 'register' || event === 'login'
export const isPasswordEvent = (event: OtpEvent) => event === 'reset-password' || event === 'change-password'

/** Whether codes for a new password may also go by e-mail. Only the backend knows how somebody can be reached. */
export const useCodesByEmail = (identity = '') =>
  useQuery({
    queryKey: ['codesByEmail', identity],
    queryFn: async () => Boolean(await emailForOtp(identity, 'reset-password')),
    enabled: Boolean(identity),
  }).data

/** Rejects when no code page came of it; why, the person has been told. */
export const useSendOtpMutation = () =>
  useMutation({
    mutationKey: ['sendOtp'],
    mutationFn: async (road: Parameters<typeof startOtpRoad>) => {
      if (!(await startOtpRoad(...road))) throw new Error('No code was sent')
    },
  })

export const useAccountVerifyOtpMutation = () =>
  useMutation({
    mutationFn: accountRequests.verify,
    onSuccess: (answer) => takeSession(getTokenFromResponse(answer)),
  })

export const useResetPasswordVerifyOtp = () =>
  useMutation({
    mutationFn: accountRequests.requestSecureVerifyCode,
    onSuccess: (answer) => keepPasswordToken(getDecriptedData(answer).token),
  })

/** Whether the SMS that the person had to send has arrived. A token, or a bare yes, says as much. */
export const useValidateSmsOtpMutation = () =>
  useMutation({
    mutationKey: ['validateSmsOtp'],
    mutationFn: async (request: { msisdn: string; event: OtpEvent }) => {
      const { data } = await accountRequests.validateSmsOtp(request)
      const { token, state = token || isEmpty(data) ? 'verified' : 'waiting' } = data ?? {}
      return { token, state }
    },
    onSuccess: ({ state, token }, { event }) => {
      if (state !== 'verified') return undefined
      if (isSignInEvent(event)) return takeSession(token)
      return isPasswordEvent(event) ? keepPasswordToken(token) : undefined
    },
  })
