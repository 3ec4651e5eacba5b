import { FETCH } from '@/data/fetch'
import { consoleWarn } from '@/device/reports/log'
import { dataOf } from './answer'

export const faqService = {
  search: async (keyword: string) => {
    try {
      return await dataOf(
        FETCH.getListSearchFAQ({ requestName: 'faqSearch', showLoading: true, loadingType: 'bar' }, { keyword }),
      )
    } catch (error) {
      consoleWarn('faqService -> search -> err', error)
      throw error
    }
  },
}
