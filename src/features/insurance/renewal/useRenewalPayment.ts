import { useRef } from 'react'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { defaultError } from '@/data/popups'
import type { RenewalRegistration } from '@/data/records/insurance'
import type { PaymentMethodCode } from '@/helpers/payments'
import { startRenewalPayment } from '../api/renewal'
import { getRenewal } from './record'

/**
 * Returns a function that starts the renewal's payment and opens its page. A retry doesn't register the renewal again.
 */
export function useRenewalPayment(navigation: ScreenNavigation) {
  const registrationRef = useRef<RenewalRegistration>(undefined)
  return async (code?: PaymentMethodCode) => {
    try {
      const isStarted = await startRenewalPayment(getRenewal(), registrationRef, code)
      if (isStarted) navigation.navigate('InsuranceRenewalPayment')
    } catch (error) {
      defaultError(error)
    }
  }
}
