import type {
  EmergencyBookingRequest,
  EmergencyCallContact,
  EmergencyCallReport,
  EmergencyCity,
  EmergencyProblem,
  EmergencyProvince,
  EmergencyServiceItem,
} from '../records/emergency'
import { get, post } from './define'

type Id = number | string

export const emergencyEndpoints = {
  /** Of the help that is under way for whoever asks. */
  confirmCheckin: post<null>(),
  createEmergencyBooking: post<null, EmergencyBookingRequest>(),
  emergencyBookingRating: post<{ point_gained: number }, { service_id: Id; rating: number; notes: string }>(),
  finishBooking: post(),
  getCityEmergencyBooking: get<EmergencyCity[]>(),
  getEmergencyCallRegional: get<EmergencyCallContact[]>(),
  getEmergencyServiceItems: get<EmergencyServiceItem[]>(),
  getListProblems: get<EmergencyProblem[]>(),
  getProvinceEmergencyBooking: get<EmergencyProvince[]>(),
  postSaveEmergency: post<null, EmergencyCallReport>(),
}
