import { get, post } from './define'

export const locationEndpoints = {
  autofillLocation: post(),
  getCatalogCity: get(),
  getCatalogProvince: get(),
  getMostFaqList: get(),
  regionalMerchant: post(),
  userLocation: post(),
}
