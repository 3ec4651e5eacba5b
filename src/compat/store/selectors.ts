import type { CdbMotorRecord, MotorRecord } from '@/data/records/motor'
import { getDailyChallengeList } from '@/data/store/dailyChallengeList'
import { entryDataOf, getCombineMdConfig, mdConfigSelector, requestViewOf } from '@/data/store/selectors'
import { formatCurrency, formatPrice } from '@/helpers/numbers'
import { normalizeBoolean } from '@/helpers/params'
import './slices'
import type { OlderState as RootState } from './slices'

export const motorDetailSelector = {
  getState: ({ motorDetail, fetch }: RootState) => ({ ...motorDetail, ...requestViewOf(fetch.motorDetail) }),
}

export const motorCertificationSelector = {
  getState: ({ motorCertification, fetch }: RootState) => ({
    ...motorCertification,
    ...requestViewOf(fetch.motorCertification),
  }),
}

export const quickAccessSelector = {
  getState: ({ fetch }: RootState) => requestViewOf(fetch.quickActions, { data: [] }),
}

export const motorBookingSelector = { getState: ({ fetch }: RootState) => entryDataOf(fetch.motorBooking, null) }

export const motorKpbSelector = { getState: ({ fetch }: RootState) => entryDataOf(fetch.kpbLists, []) }

export const transferMotorSelector = {
  getState: ({ transferMotor }: RootState) => transferMotor,
  getDetail: ({ transferMotor }: RootState) => transferMotor.transferDetail,
}

export const myMotorSelector = ({ fetch }: Pick<RootState, 'fetch'>): MotorRecord[] =>
  fetch.myMotor?.response?.data ?? []
export const myMotorCDBSelector = ({ fetch }: Pick<RootState, 'fetch'>): CdbMotorRecord[] =>
  fetch.myMotorCDB?.response?.data ?? []

export const eventFilterSelector = { getState: ({ eventFilter }: RootState) => eventFilter }

export const userPrevLocationSelector = ({ userFlow }: RootState) => userFlow.userPrevLocation || null
export const getVoucherStatus = ({ promo }: RootState) => promo.isVoucherAvailable

/** Returns the price line of the booking's confirmation page; without a price there is only the text. */
export function calculatedEstimatedPriceSelector(state: RootState): { price: number | null; text: string } {
  const {
    toggle_minmax = 0,
    total_price = 0,
    total_min_price = 0,
    total_max_price = 0,
    home_service_price = 0,
    is_service_default = 0,
    service_default_msg = '',
  } = state.booking.confirmation ?? {}
  const textOnly = (text: string) => ({ price: null, text })

  if (normalizeBoolean(getCombineMdConfig(state).booking?.isPriceEmpty)) return textOnly('Rp -')
  if (!total_price && service_default_msg) return textOnly(service_default_msg)
  if (home_service_price) return { price: home_service_price, text: formatPrice(home_service_price, { empty: '-' }) }
  if (normalizeBoolean(is_service_default) && service_default_msg) return textOnly(service_default_msg)
  if (normalizeBoolean(toggle_minmax))
    return textOnly(`${formatPrice(total_min_price)} - ${formatCurrency(total_max_price)}`)
  return { price: total_price, text: formatPrice(total_price) }
}

export default {
  getDailyChallengeList,
  getVoucherStatus,
  motorCertificationSelector,
  mdConfigSelector,
  motorDetailSelector,
  motorBookingSelector,
  motorKpbSelector,
}
