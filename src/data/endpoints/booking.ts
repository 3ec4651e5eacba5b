import type { KpbCoupon } from '../records/booking'
import type { BookingVoucherUpdate } from '../records/voucher'
import { get, google, post } from './define'

export const bookingEndpoints = {
  bookingConfirmationV2: post(),
  bookingRequestLimit: post<null, { engine_number: string; torve_vtk_code: string; request_reason: string }>(),
  bookingV2: post(),
  bookingValidate: post<null, { engine_number: string }>(),
  checkTorve: post(),
  contractSvcUserCheckPackage: post(),
  getBookingTNC: get(),
  getByRecommendationV2: get(),
  getEmergencyBooking: get(),
  getOtherServiceV2: get(),
  getSchedule: get(),
  googleGeocode: google({ path: '/api/geocode/json' }),
  googlePlaceAutocomplete: google({ path: '/api/place/autocomplete/json' }),
  googlePlaceDetails: google({ path: '/api/place/details/json' }),
  homeServiceInfo: get(),
  kpbCheck: post<KpbCoupon[], { engine_number: string | null; check_kpb: boolean }>(),
  kpbClaim: post(),
  mechanicSuggestion: post(),
  motorIsBooking: post(),
  rescheduleBooking: post(),
  updateMotorMileage: post<null, { engine_number: string; mileage: number | string }>(),
  updateSelectedBookingVoucher: post<null, BookingVoucherUpdate>(),
}
