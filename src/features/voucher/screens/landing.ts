// The catalogue's front pages, and credit and e-money paid with points.

export { DealTabs as VoucherAll } from '../landing/DealTabs'
export { PromoLanding as Promo_landing } from '../landing/PromoLanding'
export { TadaWebView } from '../landing/TadaWebView'
export { VoucherEmoney, VoucherPhoneCredit } from './NominalPages'
