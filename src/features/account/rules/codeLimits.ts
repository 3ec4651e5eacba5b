import type { Failure } from '@/data/records/reply'
import { normalizeBoolean } from '@/helpers/params'

/** Whether no more codes are sent for an hour, through any channel. */
export const areCodesUsedUp = ({ data }: Failure): boolean =>
  data?.maximum_attempt === 1 && data.maximum_daily_attempt === 0

/** Whether no more codes are sent by WhatsApp, but one by SMS is left. */
export const hasSmsLeft = ({ data }: Failure): boolean =>
  data?.maximum_attempt === 1 && !normalizeBoolean(data.is_whatsapp_only)
