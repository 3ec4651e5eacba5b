import { emergencyStatus } from '@/helpers/enums'
import { addExamples, type RequestWithSender, requestData } from '../server/exampleHelpers'
import { state } from '../server/state'
import { setRescueStatus } from './rescues'

/** Lets the mechanic whom Dewi has called arrive, and returns her next request. */
export function afterMechanicArrived(body: object): RequestWithSender {
  setRescueStatus(state.rescues[0] as Parameters<typeof setRescueStatus>[0], emergencyStatus.MECHANIC_CHECK_IN)
  return [body, 'dewi']
}

export async function afterRepair(body: object): Promise<RequestWithSender> {
  afterMechanicArrived({})
  await requestData('confirmCheckin', {}, 'dewi')
  setRescueStatus(state.rescues[0] as Parameters<typeof setRescueStatus>[0], emergencyStatus.MECHANIC_CHECKOUT)
  return [body, 'dewi']
}

addExamples({
  confirmCheckin: () => afterMechanicArrived({}),
  createEmergencyBooking: {
    motorcycle_id: 2001,
    address: 'Jl. Merdeka Barat',
    latitude: -6.17,
    longitude: 106.82,
    problems: '4,1',
    province_id: 31,
    city_id: 3171,
  },
  emergencyBookingRating: () => afterRepair({ service_id: 6900, rating: 5, notes: '' }),
  postSaveEmergency: { emergency_call_id: 1, emergency_service_item_id: 0, latitude: -6.17, longitude: 106.82 },
})
