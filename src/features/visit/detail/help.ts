import { openHelpTopic } from '@/data/helpTopic'
import type { Navigator } from '@/data/navigationHelpers'
import type { BookingRecord } from '@/data/records/booking'

export const openChatMoreHelp = (booking: BookingRecord, navigation: Navigator) =>
  openHelpTopic({ type: 'h2', description: booking, fromPage: 'BookingDetail' }, navigation)
