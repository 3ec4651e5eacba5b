import { RootNavigation } from '@/data/navigation/root'
import { pageOpener } from '@/data/navigationHelpers'
import type { DealRecord, VoucherRecord } from '@/data/records/voucher'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'
import { isUrl } from '@/helpers/texts'
import { showPopupModalPoint } from './popups'
import { contentOf } from './rules/selection'

/** Where a voucher was found: among those to be used, or among those that are gone. */
export type VoucherPlace = 'inventory' | 'history'

const add = pageOpener()

/** A deal of the catalogue, where it can be bought. */
export function openDeal(deal: Pick<DealRecord, 'id'>) {
  appInsights.userOpenScreen(ANALYTICS_SCREEN_NAME.voucherDetail, { voucher_id: deal.id })
  RootNavigation.navigate('DetailPromo', { id: deal.id, data: deal })
}

/** A voucher that the person holds or held. A grant of points has no page of its own. */
export function openHeldVoucher(voucher: VoucherRecord, place: VoucherPlace) {
  const { type, category, point_value } = contentOf(voucher)
  if (type === 'point' && point_value) return showPopupModalPoint(point_value, place)
  add('VoucherUserDetail', {
    data: voucher,
    type: place,
    voucherType: type ?? null,
    voucherCategory_id: category?.id ?? null,
  })
}

/** The partner's rewards page; there is none without a web address. */
export function openPartnerPage(url?: string) {
  if (isUrl(url)) add('TadaWebView', { data: url })
}

export const openRecommended = (title: string) => RootNavigation.navigate('VoucherRecommended', { title })
export const openSearch = () => RootNavigation.navigate('VoucherSearch')
export const openMyVoucher = () => RootNavigation.navigate('MyVoucher')
