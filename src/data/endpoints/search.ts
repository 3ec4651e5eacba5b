import type { FaqCategory } from '../records/help'
import type { MerchantRecord } from '../records/merchant'
import type { GlobalSearchRow, LastTransactionItem, QrClassification, QrQuestion, SearchIndex } from '../records/search'
import { get, post } from './define'

type Region = { reference_id: number | string }

export const searchEndpoints = {
  advanceSearchAll: get<SearchIndex, Region>(),
  /** The registration of motorcycles asks with fields of its own. */
  checkQRGlobal: post<QrClassification, Partial<QrQuestion> & { device_info?: string }>({
    changes: ['qr_data'],
    isPrivate: true,
  }),
  getDetailMerchant: get<MerchantRecord>(),
  getFaqList: get<FaqCategory[], Partial<Region>>(),
  getGlobalSearch: get<{ rows: GlobalSearchRow[] }>(),
  getLastTransaction: get<LastTransactionItem[]>(),
}
