import { useState } from 'react'
import { blocking } from '@/data/blocking'
import { checkReferralCode } from '@/data/purchase/motorOrdering'

const UNKNOWN_CODE = 'Kode referral tidak ditemukan'

/** The code of a salesperson, which an order may carry. */
export function useReferralCode(initial = '') {
  const [referral, setCode] = useState(initial)
  const [referralError, setError] = useState<string>()
  return {
    referral,
    referralError,
    setReferral: (code: string) => {
      setError(undefined)
      // Copied codes often come with blanks.
      setCode(code.replace(/\s/g, ''))
    },
    /** True when the way is free: there is no code, or somebody has it. */
    hasGoodCode: async () => {
      if (!referral) return true
      const isKnown = await blocking(checkReferralCode)(referral)
      setError(isKnown === false ? UNKNOWN_CODE : undefined)
      return isKnown === true
    },
  }
}
