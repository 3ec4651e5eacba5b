import type { MerchantRecord } from '../records/merchant'
import type {
  GlobalSearchRow,
  LastTransactionItem,
  QrClassification,
  QrQuestion,
  SearchFaqCategory,
  SearchIndex,
} from '../records/search'
import { get, post } from './define'

type Region = { reference_id: number | string }

export const searchEndpoints = {
  advanceSearchAll: get<SearchIndex, Region>(),
  checkInEvent: post(),
  checkOilScan: post(),
  /** The registration of motorcycles asks with fields of its own. */
  checkQRGlobal: post<QrClassification, Partial<QrQuestion> & { device_info?: string }>(),
  getDetailMerchant: get<MerchantRecord>(),
  getFaqList: get<SearchFaqCategory[], Region>(),
  getGlobalSearch: get<{ rows: GlobalSearchRow[] }>(),
  getLastTransaction: get<LastTransactionItem[]>(),
}
