import { useState } from 'react'
import { useSettled } from '@/data/hooks/useSettled'
import { RootNavigation } from '@/data/navigation/root'
import type { Check } from '@/helpers/validators'
import { useOperatorQuery } from '../api/topup'
import { digitsOf, isUnknownNumber, lookupMessage } from '../rules/topup'
import { handleTopupAction } from './exchange'

interface Options {
  /** Milliseconds without a key until the operator is looked up. */
  pause?: number
  /** Looks at the number first; what it finds wrong is never asked about. */
  check?: Check
}

/** A number that is to get phone credit, and what its operator sells. */
export function usePhoneCredit({ pause = 1000, check }: Options = {}) {
  const [phoneNumber, setPhone] = useState('')
  const isSettled = useSettled(phoneNumber, pause) && Boolean(phoneNumber)
  const mistake = isSettled ? check?.(phoneNumber) : undefined
  const query = useOperatorQuery(isSettled && !mistake ? phoneNumber : '')
  const { data, error, isFetching } = query
  const phoneCreditList = data?.data ?? []

  return {
    phoneNumber,
    setPhoneNumber: (text: string) => setPhone(digitsOf(text, 16)),
    phoneCreditList,
    providerIcon: data?.image ?? '',
    phoneCreditErrorMsg: mistake ?? (error && !isFetching ? lookupMessage(error) : ''),
    /** Only where nobody could say whose number it is. */
    retry: error && !isFetching && !isUnknownNumber(error) ? () => void query.refetch() : undefined,
    isPhoneValid: Boolean(data),
    providerLoading: isFetching,
    openPhoneCreditList: () =>
      RootNavigation.navigate('VoucherPhoneCredit', {
        dataList: phoneCreditList,
        phoneNumber,
        providerImg: data?.image,
      }),
    handleTopupAction,
  }
}
