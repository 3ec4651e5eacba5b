import { addExamples, BUDIS_ENGINE, inScenario, pictureFile, requestData, uploadPhoto } from '../server/exampleHelpers'
import { adult } from './testing'

const TRIP = { is_round_trip: 0, trip_departure_id: 301 }

const orderWithPassenger = async () => {
  await requestData('createOrderMBBV', TRIP)
  await requestData('registerPassengerMBBV', { ...adult, passenger_number: 1 })
}

addExamples({
  createOrderMBBV: TRIP,
  registerPassengerMBBV: async () => {
    await requestData('createOrderMBBV', TRIP)
    return { ...adult, passenger_number: 1 }
  },
  registerMotorMBBV: async () => {
    await orderWithPassenger()
    return { motorcycle_engine_number: BUDIS_ENGINE, motorcycle_image_stnk: uploadPhoto() }
  },
  registerSeatMBBV: async () => {
    await orderWithPassenger()
    return { bus_id: 3011, type: 'departure', trip_id: 301, seat_id: [301_107] }
  },
  uploadStnkMBBV: () => pictureFile(),
  setWantVoucherMBBV: inScenario('homecoming-ready', () => ({})),
  checkoutOrderMBBV: inScenario('homecoming-ready', () => ({ order_id: 4803, payment_type: 'orvelpay' })),
  cancelOrderMBBV: inScenario('homecoming-qris', () => ({})),
  postRegisterHomecoming: {
    ...TRIP,
    motorcycle_engine_number: BUDIS_ENGINE,
    payment_type: 'doku',
    passengers: [adult],
  },
})
