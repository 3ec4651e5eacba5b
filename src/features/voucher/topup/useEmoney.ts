import { useState } from 'react'
import { RootNavigation } from '@/data/navigation/root'
import type { Failure } from '@/data/records/reply'
import type { TopupNominal, VoucherBrand } from '@/data/records/voucher'
import { isLost } from '@/data/request/errors'
import { FORMIKVALIDATION } from '@/helpers/validators'
import { getWalletNominals } from '../api/topup'
import { digitsOf, lookupMessage } from '../rules/topup'

export type TopupProvider = Pick<VoucherBrand, 'id' | 'name' | 'image'>

/** An e-wallet and the number of its account. */
export function useEmoney() {
  const [phoneNumber, setPhone] = useState('')
  const [selectedEmoney, setSelectedEmoney] = useState<TopupProvider>()
  const [failure, setFailure] = useState<{ message: string; isRefused: boolean }>()
  const mistake = FORMIKVALIDATION.validatePhoneNumber(phoneNumber)

  /** What the chosen e-wallet sells; nothing when that could not be learnt. */
  const load = async (): Promise<TopupNominal[] | undefined> => {
    if (!selectedEmoney) return undefined
    setFailure(undefined)
    try {
      return await getWalletNominals(selectedEmoney.id)
    } catch (error) {
      setFailure({ message: lookupMessage(error), isRefused: !isLost(error as Failure) })
      return undefined
    }
  }

  return {
    phoneNumber,
    setPhoneNumber: (text: string) => {
      setPhone(digitsOf(text, 15))
      setFailure(undefined)
    },
    selectedEmoney,
    setSelectedEmoney,
    /** A number that was refused stays so until it is edited. */
    isPhoneValid: !mistake && !failure?.isRefused,
    mistake,
    errorMsg: failure?.message ?? '',
    load,
    openEmoneyList: async () => {
      const dataList = await load()
      if (dataList)
        RootNavigation.navigate('VoucherEmoney', {
          dataList,
          phoneNumber,
          providerImg: selectedEmoney?.image,
          walletId: selectedEmoney?.id,
        })
    },
  }
}
