import { type Content, FETCH } from '@/data/fetch'
import { createFormData } from '@/data/formData'
import { convertTime12to24, formatDate } from '@/helpers/dates'
import { dataOf, dataOr } from './answer'

type Id = number | string

interface Departure {
  date_of_departure?: string
  /** "07:30 PM". */
  hour_of_departure?: string
  departure_location?: string
  destination_location?: string
}

export interface HomecomingTrip {
  id: Id
  code: string
  type: 'departure' | 'return' | (string & {})
  from?: string
  to?: string
  from_code?: string
  to_code?: string
  quota_available?: number | string | null
  quota_one_trip_available?: number
  quota_round_trip_available?: number
  price?: number
  passenger_departure_schedule?: Departure
  motor_departure_schedule?: Departure
}

const timeOf = (departure: Departure = {}) =>
  `${formatDate(departure.date_of_departure, 'DD MMM YYYY')} - ${convertTime12to24(departure.hour_of_departure)} WIB`

/** One trip of the homecoming programme as its picker shows it. */
const toTrip = (scheduleType: 'first' | 'second') => (data: HomecomingTrip) => ({
  id: data.id,
  key: data.code,
  originName: data.from,
  destinationName: data.to,
  originAlias: data.from_code,
  destinationAlias: data.to_code,
  remainingSlotOneTrip: data.quota_one_trip_available,
  remainingSlotRoundTrip: data.quota_round_trip_available,
  scheduleTime: timeOf(data.passenger_departure_schedule),
  motorTime: timeOf(data.motor_departure_schedule),
  price: data.price,
  passengerOriginLocation: data.passenger_departure_schedule?.departure_location,
  passengerDestinationLocation: data.passenger_departure_schedule?.destination_location,
  motorOriginLocation: data.motor_departure_schedule?.departure_location,
  motorDestinationLocation: data.motor_departure_schedule?.destination_location,
  /** Nobody knows of an absent quota that it is used up. */
  isEmpty: Number(data.quota_available) <= 0,
  scheduleType,
  data,
})

export type MbbvScheduleTrip = ReturnType<ReturnType<typeof toTrip>>

/** The way there and the way back. */
export const parseScheduleList = (trips: HomecomingTrip[]) => ({
  firstListSchedule: trips.filter(({ type }) => type === 'departure').map(toTrip('first')),
  secondListSchedule: trips.filter(({ type }) => type === 'return').map(toTrip('second')),
})

async function pictureForm(uri: string): Promise<FormData> {
  const form = await createFormData({ uri })
  form.append('ocr', 'true')
  return form
}

/** The homecoming programme: riders travel by bus, their motorcycles by themselves. */
export const mbbvService = {
  getSchedule: async () =>
    parseScheduleList(
      await dataOr(FETCH.getScheduleHomecoming({ requestName: 'getScheduleHomecoming', showAlertWhenError: true }), []),
    ),
  createOrder: (body: Content<'createOrderMBBV'>) =>
    dataOr(FETCH.createOrderMBBV({ requestName: 'createOrderMBBV' }, body), {}),
  getOrderDetail: (path: Id) => dataOr(FETCH.getOrderMBBV({ requestName: 'orderDetailMBBV' }, {}, path), {}),
  registerPassenger: (body: Content<'registerPassengerMBBV'>) =>
    dataOr(FETCH.registerPassengerMBBV({ requestName: 'registerPassengerMBBV' }, body), {}),
  registerMotor: (body: Content<'registerMotorMBBV'>) =>
    dataOr(FETCH.registerMotorMBBV({ requestName: 'registerMotorMBBV' }, body), {}),
  getOcrKtp: async (uri: string) => dataOr(FETCH.ocrKtpMBBV({ requestName: 'ocrKtp' }, await pictureForm(uri)), {}),
  getOcrStnk: async (uri: string) => dataOr(FETCH.ocrStnkMBBV({ requestName: 'ocrStnk' }, await pictureForm(uri)), {}),
  uploadStnk: async (uri: string) =>
    dataOr(FETCH.uploadStnkMBBV({ requestName: 'uploadStnk' }, await pictureForm(uri)), {}),
  getBusList: (path: Id) => dataOr(FETCH.getBusListMBBV({ requestName: 'getBusListData' }, {}, path), []),
  getBusDetail: async (path: Id) =>
    (await dataOf(FETCH.getBusDetailMBBV({ requestName: 'getBusDetail' }, {}, path)))?.[0] || {},
  /** Without an id, the order that is going on. */
  transaction: (id?: Id) => dataOf(FETCH.getTransactionHomecoming({}, {}, id)),
  registerSeat: (body: Content<'registerSeatMBBV'>) =>
    dataOr(FETCH.registerSeatMBBV({ requestName: 'registerSeatMBBV' }, body), {}),
  setWantVoucher: () => dataOr(FETCH.setWantVoucherMBBV({ requestName: 'setWantVoucherMBBV' }, {}), {}),
  getPaymentMethod: () => dataOr(FETCH.getPaymentMethodMBBV({ requestName: 'getPaymentMethodMBBV' }, {}), {}),
  checkoutOrder: (body: Content<'checkoutOrderMBBV'>) =>
    dataOr(FETCH.checkoutOrderMBBV({ requestName: 'checkoutOrderMBBV' }, body), {}),
  cancelOrder: () => dataOr(FETCH.cancelOrderMBBV({ requestName: 'cancelOrderMBBV' }, {}), {}),
  getRegistrationReceipt: (transaction_id: Id) =>
    dataOf(FETCH.getPdfReceipt({ requestName: 'getPdfReceipt', showAlertWhenError: true }, { transaction_id })),
}
