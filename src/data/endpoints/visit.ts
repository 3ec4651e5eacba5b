import type { PromoQuestion, VoucherCount, VoucherQuestion, VoucherRecord } from '../records/voucher'
import { get, post } from './define'

export const visitEndpoints = {
  bookingCancelRequestApproval: post(),
  bookingCancelRequestDetail: post(),
  bookingRescheduleRequestApproval: post(),
  bookingRescheduleRequestDetail: post(),
  cancelBooking: post(),
  cancelBookingReason: post(),
  checkIn: post(),
  checkKiravaDiscount: post(),
  checkQRPayment: post(),
  /** The order's kind follows the path: "/h2". */
  getAvailPromo: post<VoucherRecord[], PromoQuestion>(),
  getBookingDetail: get(),
  getBookingDetailProcess: get(),
  getEmergencyBookingDetail: get(),
  getOrderDetail: get(),
  getSurveyList: get(),
  getTotalVoucherH2: post<VoucherCount, VoucherQuestion>(),
  getWalkInDetail: get(),
  getWalkInDetailProcess: get(),
  orderRating: post(),
  paymentBooking: post(),
  paymentMethod: post(),
  postCheckinEmergency: post(),
  postSurvey: post(),
  setPoint: post(),
  torveRating: post(),
  torveRatingDetail: post(),
  torveRatingUpdate: post(),
}
