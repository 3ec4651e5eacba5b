// Partner merchants: groups, one merchant, its code and receipts.

export { CameraMerchant, MerchantQRCode, MerchantVerification } from '../merchant/codes'
export { LandingMerchant } from '../merchant/LandingMerchant'
export { FilterMerchant, MerchantGroupList } from '../merchant/lists'
export { MerchantVoucher as DetailMerchant } from '../merchant/MerchantVoucher'
export { ListBranchMerchant, MapViewLocationMerchant } from '../merchant/places'
export { LandingUploadReceiptMerchant, ScanUploadStatusMerchant } from '../merchant/visitPages'
