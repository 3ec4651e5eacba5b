import type { MerchantListQuery, MerchantRecord } from '@/data/records/merchant'

type Id = number | string

/** 0, "0" and nothing stand for no region. */
const isSet = (id: unknown) => Boolean(id) && id !== '0'

/** By which region merchants are listed: the chosen one, else that of the person's own place. */
export const regionOf = (chosen?: { id?: unknown } | null, own?: unknown): Id => {
  const id = isSet(chosen?.id) ? chosen?.id : own
  return isSet(id) ? (id as Id) : ''
}

/** Six fields, always in this order; one without a value stays empty, an unknown position reads "null". */
export function merchantQuery(query: MerchantListQuery): string {
  const { category_id = '', region_id = '', personalization, keywords = '', lat = null, lon = null } = query
  const fields = { category_id, region_id, personalization, keywords: encodeURIComponent(keywords), lat, lon }
  return `?${Object.entries(fields)
    .map(([name, value]) => `${name}=${value}`)
    .join('&')}`
}

/** Only the number 1 offers a button. */
export const offersOf = ({ button }: Pick<MerchantRecord, 'button'>) => ({
  scan: button?.scan_qr_code === 1,
  show: button?.show_qr_code === 1,
})
