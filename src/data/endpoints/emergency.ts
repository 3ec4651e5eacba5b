import { get, post } from './define'

export const emergencyEndpoints = {
  confirmCheckin: post(),
  createEmergencyBooking: post(),
  emergencyBookingRating: post(),
  finishBooking: post(),
  getCityEmergencyBooking: get(),
  getEmergencyCallRegional: get(),
  getEmergencyServiceItems: get(),
  getListProblems: get(),
  getProvinceEmergencyBooking: get(),
  postSaveEmergency: post(),
}
