import type { MerchantRecord } from '../records/merchant'
import { get, post } from './define'

export const searchEndpoints = {
  advanceSearchAll: post(),
  checkInEvent: post(),
  checkOilScan: post(),
  checkQRGlobal: post(),
  getDetailMerchant: get<MerchantRecord>(),
  getFaqList: get(),
  getGlobalSearch: get(),
  getLastTransaction: get(),
}
