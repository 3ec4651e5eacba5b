import { useState } from 'react'
import { RootNavigation } from '@/data/navigation/root'
import type { TopupNominal, VoucherBrand } from '@/data/records/voucher'
import { FORMIKVALIDATION } from '@/helpers/validators'
import { getWalletNominals } from './api'
import { digitsOf, lookupMessage } from './rules'

export type TopupProvider = Pick<VoucherBrand, 'id' | 'name' | 'image'>

/** An e-wallet and the number of its account. */
export function useEmoney() {
  const [phoneNumber, setPhone] = useState('')
  const [selectedEmoney, setSelectedEmoney] = useState<TopupProvider>()
  const [failure, setFailure] = useState('')
  const mistake = FORMIKVALIDATION.validatePhoneNumber(phoneNumber)

  /** What the chosen e-wallet sells; nothing when that could not be learnt. */
  const load = async (): Promise<TopupNominal[] | undefined> => {
    if (!selectedEmoney) return undefined
    setFailure('')
    try {
      return await getWalletNominals(selectedEmoney.id)
    } catch (error) {
      setFailure(lookupMessage(error))
      return undefined
    }
  }

  return {
    phoneNumber,
    setPhoneNumber: (text: string) => {
      setPhone(digitsOf(text, 15))
      setFailure('')
    },
    selectedEmoney,
    setSelectedEmoney: (provider: TopupProvider) => {
      setSelectedEmoney(provider)
      setFailure('')
    },
    isPhoneValid: !mistake,
    mistake,
    errorMsg: failure,
    load,
    openEmoneyList: async () => {
      const dataList = await load()
      if (dataList)
        RootNavigation.navigate('VoucherEmoney', { dataList, phoneNumber, providerImg: selectedEmoney?.image })
    },
  }
}
