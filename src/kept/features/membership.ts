import { FETCH } from '@/data/fetch'

export const ewalletService = {
  /** The wallet's link without an overlay of its own. */
  linkToOrvelpay: () => FETCH.orvelPayLink({}, { source_page: 'home', params: null }),
}
