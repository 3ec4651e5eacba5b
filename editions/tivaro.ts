import { rodana } from './rodana'
import type { Edition } from './types'

export const tivaro: Edition = {
  ...rodana,
  AppName: 'Tivaro',
  uniqueName: 'tivaro',
  ApplicationId: 'com.qvm.tivaro',
  MDCode: 'QVM',
  MDID: '5',
  ios: { appleAppId: '', PRODUCT_BUNDLE_IDENTIFIER: 'com.qvm.tivaro' },
}
