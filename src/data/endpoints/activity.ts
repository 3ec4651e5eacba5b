import { get, post } from './define'

export const activityEndpoints = {
  bookingAcceptTnC: post(),
  checkTransaction: post(),
  getJorfPaymentHistory: get(),
  getOrderTransactions: get(),
  getOrderTransactionsHistory: get(),
  getServisBookingHistory: get(),
  getUpcomingBooking: get(),
  postOrderMotorDetail: post(),
}
