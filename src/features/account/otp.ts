import { RootNavigation } from '@/data/navigation/root'
import { defaultError } from '@/data/popups'
import type { OtpSendRequest } from '@/data/records/account'
import { otpService } from '@/data/services/otpService'
import { loadingAction } from '@/data/store/actions'
import type { OtpRouteParams } from './params'

export interface OtpRoadOptions {
  /** Goes along to the code page, beside what the answer says. */
  params?: OtpRouteParams
  /** The code page takes the place of the page on display. */
  replace?: boolean
  /** What to say when the backend answers with nothing. */
  emptyMessage?: string
  /** Takes a failure over that another try may mend; limits and refusals of the backend never come here. */
  onLostAnswer?: (failure: unknown) => void
}

/**
 * Has a one-time code sent and opens the page that takes it: the code page, or the one for a person's own SMS. Every
 * road that proves a number or an address begins here. It shows its failures itself, the lock of used-up codes among
 * them, and resolves to whether a code page is open.
 */
export async function startOtpRoad(request: OtpSendRequest, options: OtpRoadOptions = {}): Promise<boolean> {
  loadingAction.show()
  try {
    await otpService.sendOtp(request)
    const params = { ...options.params, identity: request.msisdn, event: request.event }
    RootNavigation[options.replace ? 'replace' : 'navigate']('OtpScreen', params)
    return true
  } catch (error) {
    defaultError(error)
    return false
  } finally {
    loadingAction.hide()
  }
}
