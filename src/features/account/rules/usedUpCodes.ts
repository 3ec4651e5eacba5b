import type { Failure } from '@/data/records/reply'
import { normalizeBoolean } from '@/helpers/params'

/** No further code, on whichever way, for an hour. */
export const isUsedUp = ({ data }: Failure): boolean => data?.maximum_attempt === 1 && data.maximum_daily_attempt === 0

/** No further code by WhatsApp, but one by SMS. */
export const hasSmsLeft = ({ data }: Failure): boolean =>
  data?.maximum_attempt === 1 && !normalizeBoolean(data.is_whatsapp_only)
