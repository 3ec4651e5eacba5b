import { type Content, FETCH } from '@/data/fetch'
import type { EmergencyBooking } from '@/data/records/emergency'
import { appStorage } from '@/device/storage/storage'
import { addTimezone, formatDate } from '@/helpers/dates'
import { dataOf, dataOr } from './answer'

type Id = number | string

/** The emergency service as a card of the booking lists: what they show as the workshop is the place of service. */
export function generateEmergencyBookingData(emergency?: EmergencyBooking | null) {
  if (!emergency) return null
  const { service, user, user_vehicle } = emergency
  const date = service?.date ? addTimezone(service.date) : undefined
  return {
    id: service?.id,
    bookingType: 'darurat',
    booking_detail: {
      torve: user?.address,
      date_book: date && formatDate(date, 'YYYY-MM-DD'),
      time_slot: date && formatDate(date, 'HH:mm'),
    },
    type: 'darurat',
    vehicle: { vehicle_number: user_vehicle?.vehicle_number },
    status: service?.status,
  }
}

const voucherKey = (bookingId: Id) => `booking_voucher_${bookingId}`
const checkInKey = (bookingId: Id) => `booking_checkin_opened_${bookingId}`

export const bookingService = {
  getEmergencyBooking: async () => generateEmergencyBookingData(await dataOr(FETCH.getEmergencyBooking(), null)),
  getUpcomingBooking: () => dataOr(FETCH.getUpcomingBooking({ loadingType: 'block' }), []),
  getBookingDetail: (bookingId: Id) => dataOf(FETCH.getBookingDetail({}, {}, bookingId)),
  getBookingDetailProcess: (bookingId: Id) => dataOf(FETCH.getBookingDetailProcess({}, {}, bookingId)),
  getBookingTnc: () => dataOf(FETCH.getBookingTNC()),
  getMotorServiceHistory: (body: Content<'postMotorServiceHistory'>) => FETCH.postMotorServiceHistory({}, body),
  updateBookingVoucher: (body: Content<'updateSelectedBookingVoucher'>) => FETCH.updateSelectedBookingVoucher({}, body),

  // Kept on the device, one record a booking
  saveBookingVoucherToStorage: (bookingId: Id, value: unknown) => appStorage.set(voucherKey(bookingId), value),
  getBookingVoucherFromStorage: (bookingId: Id) => appStorage.get(voucherKey(bookingId)),
  removeBookingVoucherFromStorage: (bookingId: Id) => appStorage.remove(voucherKey(bookingId)),
  saveCheckInOpened: (bookingId: Id) => appStorage.storageInstance.set(checkInKey(bookingId), true),
  getCheckInOpened: (bookingId: Id): boolean => appStorage.storageInstance.getBoolean(checkInKey(bookingId)) ?? false,
  clearCheckInOpened: (bookingId: Id) => appStorage.storageInstance.delete(checkInKey(bookingId)),
}
