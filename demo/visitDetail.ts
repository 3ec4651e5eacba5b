import type { visitEndpoints } from '@/data/endpoints/visit'
import { bookingRecord, processOf } from './bookingRecord'
import { ownBooking } from './bookingState'
import { handlers } from './define'

export const detailHandlers = handlers<typeof visitEndpoints>({
  getBookingDetail: ({ user, suffix }) => bookingRecord(ownBooking(user, suffix[0])),
  getBookingDetailProcess: ({ user, suffix }) => processOf(ownBooking(user, suffix[0])),
  getWalkInDetail: ({ user, suffix }) => bookingRecord(ownBooking(user, suffix[0])),
  getWalkInDetailProcess: ({ user, suffix }) => processOf(ownBooking(user, suffix[0])),
})
