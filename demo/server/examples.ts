import type { EndpointName } from '@/data/endpoints'
import { emergencyStatus, TransferMotorStatus } from '@/helpers/enums'
import { receiveSms, waitingSms } from '../account/codes'
import { ORDERS } from '../activity/orders'
import { PRIVACY_VERSION } from '../app/privacyNotice'
import type { Booking } from '../booking/bookings'
import { slotsOf, workshopOf } from '../booking/slots'
import { moveOn } from '../emergency/rescues'
import { EVENTS } from '../events/calendar'
import { adult } from '../homecoming/testing'
import { addConversation } from '../outside/chat'
import { sendPush } from '../outside/push'
import { chooseAccount } from '../outside/social'
import { QUESTIONS } from '../tradein/value'
import { VOUCHERS } from '../voucher/held'
import { counterCode, MERCHANTS, type Merchant } from '../voucher/merchants'
import { dayIn, openDayIn, thisYear } from '../world/days'
import { batteriesOf } from '../world/garage'
import { WORKSHOPS } from '../world/network'
import { DEMO_PASSWORD, DEMO_PIN, PEOPLE, type PersonName } from '../world/people'
import { runAction } from './actions'
import { clock } from './clock'
import { allHints } from './hints'
import { reset, state } from './state'
import { ask, codeFor, tokenOf } from './testing'

/** Who asks: a person by name, whoever has a token, or nobody. */
export type By = PersonName | { token?: string }
type Asked = [body: object, by: By]
/** What Budi asks, or somebody else; made where it takes something to begin with. */
type Example = object | (() => object | Promise<object>)

export const tokenBy = (by: By = 'budi') => (typeof by === 'string' ? tokenOf(by) : by.token)
export const tell = async (name: EndpointName, body: object = {}, by?: By) =>
  (await ask(name, body, { token: tokenBy(by) })).data

export const BUDI = '081200000001'
const ENGINE = 'AR16E1000101'
const NOBODY = {}
const BOOKING = () => state.bookings.find(({ id }) => id === 6001)?.number
/** Other people's bookings differ from day to day. */
const freeTime = (workshop: number, day: string) =>
  slotsOf(workshopOf(workshop), day, 'bengkel').find(({ is_available }) => is_available)?.time
const hint = (list: string, about?: string) =>
  allHints()
    .find(({ title }) => title.startsWith(list))
    ?.list.find((known) => known.about === about)?.value

export const photo = (name = 'photo') => {
  state.uploads.set(name, { type: 'image/jpeg', bytes: new Uint8Array(1) })
  return `http://demo.test/uploads/${name}`
}
export const SHARPER = 'http://demo.test/uploads/sharper'
/** A code that was asked for and has come. */
const withCode = async (event: string, more: object = {}, by: By = 'budi') => {
  await tell('sendOtp', { msisdn: BUDI, event, ...more }, by)
  return codeFor('new_msisdn' in more ? String(more.new_msisdn) : BUDI)
}
const TRIP = { is_round_trip: 0, trip_departure_id: 301 }
const traveller = async () => {
  await tell('createOrderMBBV', TRIP)
  await tell('registerPassengerMBBV', { ...adult, passenger_number: 1 })
}

const VISITORS = [
  {
    name: 'Budi Santoso',
    dob: '1990-01-01',
    is_child: 0,
    phone_number: BUDI,
    email: 'budi@example.id',
    id_number: '3171010101900001',
  },
]
const tickets = async () =>
  (await tell('postOrderEvent', { event_id: 9002, ticket_id: 90021, ticket_amount: 1 })).order_id as number
const visitors = async () => {
  const order_id = await tickets()
  await tell('postRegisterVisitorEvent', { order_id, visitors: VISITORS, riding_test_data: [] })
  return order_id
}
const arrival = async () =>
  (await tell('checkInEvent', { event_data: btoa('{"event_id":"9001"}'), qr_data: 'VELMO-EVENT/9001' }))
    .event_registration_id

export const FILTER = 3201
const BATTERY = 3204
export const PLACE = {
  province_id: 31,
  city_id: 3171,
  subdistrict_id: 317101,
  regional_id: 1,
  notify_user: 0,
  torve: { id: 3 },
}
/** An order of something that lies in Budi's cart. */
export async function goods(id = FILTER) {
  const item = (article: number) => ({ id: article, qty: 2, size: '', notes: '', part_number: null })
  await tell('catalogCartSave', { items: [item(FILTER), item(BATTERY)] })
  return { ...PLACE, items: [item(id)] }
}
const ordered = async (id?: number) => ({ order_id: await tell('orderCatalog', await goods(id)) })

const yes = (list: keyof typeof QUESTIONS) => QUESTIONS[list].map(({ id }) => ({ id, answer: true }))
export const OLD_MOTOR = () => ({
  motorcycle_type_id: 102,
  year: thisYear() - 4,
  mileage: 31_200,
  stnk_exp_date: dayIn(90),
  vehicle_number: 'B6178TOA',
  motorcycle_photo_url: photo(),
  self_assestment_sparepart: yes('SparePart'),
  self_assestment_document: yes('Document'),
})
const INSURED = {
  customer_name: 'Budi Santoso',
  born_date: '1990-04-12',
  ktp_no: '3171011204900001',
  phone_number: BUDI,
  address: 'Jl. Melati 5',
  subdistrict_id: 1,
  user_motorcycle_id: 2001,
  product_id: 701,
  product_data: { additional_package: [] },
}
const insured = async () => {
  const { price } = await tell('getMotorInsuranceDetail', { product_id: 701, digit_code_3: 'V22' })
  return { ...INSURED, total_price: price }
}
const PUTRI = {
  name: 'Putri Ayu',
  phone_number: '081299990000',
  email: 'putri@example.id',
  password: 'dua kata sandi',
  password_confirmation: 'dua kata sandi',
  is_agree_tnc: true,
  ktp: '3171052304900009',
}
const newcomer = () => tell('registerSecure', PUTRI, NOBODY)
const picture = () => ({
  file: new File([new Uint8Array([1, 2])], 'a.jpg', { type: 'image/jpeg' }) as unknown as string,
})
const LABEL = { qrcode: 'https://asli.velmo.example/8KQ2MX7P' }
const merchant = MERCHANTS.find(({ city }) => city.province.code === '31') as Merchant
const visitCode = () => ({
  merchant_id: merchant.id,
  qr_code: counterCode(merchant),
  pic_code: hint('Merchants', merchant.name),
})
const contract = () => state.contracts.find(({ due }) => due >= dayIn())?.number ?? ''
/** The workshop wants something else than the booking says. */
function asked(kind: 'cancel' | 'reschedule') {
  const booking = state.bookings.find(({ id }) => id === 6001) as Booking
  const before = { day: booking.day, time: booking.time }
  booking.request = { id: 1, kind, before, day: openDayIn(6), time: '10:00', status: 0 }
  return { id: 1, booking_number: booking.number }
}
/** The dealer has looked at the old motorcycle. */
export function offer() {
  reset('trade-in')
  const [tradeIn] = state.tradeIns
  runAction('Trade-ins at the dealer', tradeIn?.number ?? '', 'Make an offer')
  return { motorcycle_transaction_id: tradeIn?.order, final_price: tradeIn?.offer }
}
export const CREDIT = {
  varian_id: 202,
  regional_id: 1,
  buying_method: 'KREDIT',
  dp_amount: 5_500_000,
  credit_month: 12,
  nik_number: '3171050101950004',
}
const RENEWAL = { engine_number: ENGINE, type: 'pa', duration: 3 }
const FEEDBACK = {
  service_consultation_id: 11,
  feedback_type: 'thumbs-up',
  feedback_option_answer: [1, 99],
  feedback_option_string: '',
}
const QUIZ = { game_id: 31, answers: [1, 2, 3, 4].map((id) => ({ id, answer_id: id * 10 })) }
export const OTHER_QUIZ = { answers: QUIZ.answers.map(({ id }) => ({ id, answer_id: id * 10 + 1 })) }
/** The banner on which people guess a score. */
const SCORE = 16
const challenge = async () => (await tell('getDailyChallenge', {}, 'dewi')).detail.data[0]
const google = (key: string) => {
  const account = chooseAccount('google', key)
  return { socialType: 'google', socialId: account?.uid, idToken: account?.idToken }
}
const SARIS_MOTOR = { engine_number: 'SR11E1000007', last_five_frame_number: 'K0148', vehicle_number: 'B 12 XY' }
/** The mechanic whom Dewi has called is there. */
function arrived(body: object): Asked {
  moveOn(state.rescues[0] as Parameters<typeof moveOn>[0], emergencyStatus.MECHANIC_CHECK_IN)
  return [body, 'dewi']
}
async function repaired(body: object): Promise<Asked> {
  arrived({})
  await tell('confirmCheckin', {}, 'dewi')
  moveOn(state.rescues[0] as Parameters<typeof moveOn>[0], emergencyStatus.MECHANIC_CHECKOUT)
  return [body, 'dewi']
}
export const at = (scenario: string, body: () => object) => () => {
  reset(scenario)
  return body()
}

/** One good request for each operation that changes something. */
export const EXAMPLES: Partial<Record<EndpointName, Example>> = {
  // Account
  consumeOTPLogin: async () => [{ phone_number: BUDI, otp: await withCode('login', {}, NOBODY) }, NOBODY],
  consumeOtpSecure: async () => {
    const { token } = await newcomer()
    await tell('sendOtp', { msisdn: '081299990000', event: 'register' }, { token })
    return [{ otp: codeFor('081299990000'), type: 'verification' }, { token }]
  },
  deleteUser: {},
  deleteUserSecured: { password: DEMO_PASSWORD },
  forgetConfirmation: async () => {
    await tell('forgetSendEmail', { email: 'budi@example.id' }, NOBODY)
    return [{ email: 'budi@example.id', code: codeFor('budi@example.id') }, NOBODY]
  },
  forgetSendEmail: () => [{ email: 'budi@example.id' }, NOBODY],
  loginEmailSecure: () => [{ username: 'budi@example.id', password: DEMO_PASSWORD, type: 'email' }, NOBODY],
  loginSecure: () => [{ username: BUDI, password: DEMO_PASSWORD, type: 'phone' }, NOBODY],
  loginSecureWA: () => [{ msisdn: BUDI, username: BUDI, password: DEMO_PASSWORD }, NOBODY],
  loginSocialMediaSecure: () => [google('rina'), NOBODY],
  postProfileUpdatePhone: async () => {
    await tell('reqOtpUpdatePhone', { phone_number: '081299990000' })
    return { phone_number: '081299990000', otp_code: codeFor('081299990000') }
  },
  redeemVerify: () => ({
    inventory_id: VOUCHERS.budisOil,
    torve_code: hint('Workshop codes', WORKSHOPS[0]?.name),
    motorcycle: { id: 2001 },
  }),
  registerSecure: () => [PUTRI, NOBODY],
  reqOtpUpdatePhone: { phone_number: '081299990000' },
  reqOtpUpdatePhoneWA: { phone_number: '081299990000' },
  requestOtpSecure: async () => [{}, { token: (await newcomer()).token }],
  requestOtpSecureWA: async () => [{}, { token: (await newcomer()).token }],
  secureNewPassword: async () => {
    const { token } = await tell('secureSendCode', { username: BUDI }, NOBODY)
    const verified = await tell('secureVerifyCode', { code: codeFor(BUDI) }, { token })
    return [{ password: 'kata sandi baru', password_confirmation: 'kata sandi baru' }, verified]
  },
  secureReplacePhone: async () => [{ msisdn: '081299990001', type: 'verification' }, await newcomer()],
  secureSendCode: () => [{ username: BUDI }, NOBODY],
  secureUpdatePhone: async () => [{ msisdn: '081299990001', type: 'verification' }, await newcomer()],
  secureUpdatePhoneWA: async () => [{ msisdn: '081299990001', type: 'verification' }, await newcomer()],
  secureVerifyCode: async () => {
    const code = await withCode('reset-password', {}, NOBODY)
    return [{ code, msisdn: BUDI, event: 'reset-password' }, NOBODY]
  },
  sendOtp: () => [{ msisdn: BUDI, event: 'login' }, NOBODY],
  validateOtp: async () => {
    const change = { event: 'change-phonenumber', new_msisdn: '081299990000' }
    return { msisdn: BUDI, ...change, otp: await withCode(change.event, change) }
  },
  validateSmsOtp: async () => {
    reset('own-sms')
    await tell('sendOtp', { msisdn: BUDI, event: 'login' }, NOBODY)
    receiveSms(BUDI, waitingSms()[0]?.text ?? '')
    return [{ msisdn: BUDI, event: 'login' }, NOBODY]
  },
  createUserPin: () => [{ pin: '135790', confirm_pin: '135790' }, 'sari'],
  createNewUserPin: async () => {
    await tell('requestResetUserPinOtp')
    await tell('validateResetUserPinOtp', { code: codeFor(BUDI) })
    return { pin: '135790', confirm_pin: '135790' }
  },
  requestResetUserPinOtp: {},
  validateResetUserPinOtp: async () => {
    await tell('requestResetUserPinOtp')
    return { code: codeFor(BUDI) }
  },
  submitUserPin: { pin: DEMO_PIN },
  deviceInfo: { device_id: 'a' },
  firebaseToken: { token: 'a' },

  // Profile
  agreePrivacyPolicy: { tnc_version: PRIVACY_VERSION },
  changeAvatar: () => picture(),
  connectSocialMedia: () => {
    return google('bayu')
  },
  disconnectSocialMedia: async () => {
    await tell('connectSocialMedia', google('bayu'))
    return google('bayu')
  },
  downloadData: () => ({
    profile: { execute: true },
    h2: { execute: true, start_date: dayIn(-30), end_date: dayIn() },
  }),
  emailVerification: () => [{}, 'sari'],
  getReferralCode: () => [{}, 'sari'],
  logout: {},
  saveGeneralQuestActivity: { name: 'share-referral' },
  saveProfileProgress: {
    group_id: 11,
    forms: Object.entries({
      name: 'Budi Santoso',
      phone_number: BUDI,
      email: 'budi.baru@example.id',
      id_number: '3171052304900003',
      dob: '1990-04-23',
      gender: '1',
    }).map(([field_code, value]) => ({ field_code, value: [value] })),
  },
  saveUserAddress: {
    label: 'Rumah',
    customer_address: 'Jl. Mawar 12',
    address_lat: -6.17,
    address_long: 106.82,
    is_primary: 0,
  },
  updateCdbProfile: { name: 'Budi Santoso' },
  updateProfileFormV3: { name: 'Budi Santoso', phone_number: BUDI, email: 'budi@example.id' },
  autofillLocation: { lat: '-6.17', lng: '106.82', is_update: '1' },
  userLocation: { latitude: -7.27, longitude: 112.74 },
  geoLocationUpdate: { province_code: '51', city_code: '5171' },

  // Motorcycles
  addExampleNote: { text: 'Ganti oli' },
  addMotor: () => [SARIS_MOTOR, 'sari'],
  motorCDBDelete: async () => ({ id: (await tell('getMyMotorCDB'))[0]?.id }),
  motorChooseFirstReward: async () => {
    await tell('addMotor', SARIS_MOTOR, 'sari')
    return [{ id: 901 }, 'sari']
  },
  motorDelete: { id: 2001 },
  requestAddMotor: at('motor-limit', () => ({ province_id: 31, reason_id: 1, information: '' })),
  requestMotorCertificationV2: { motorcycle_id: 2001 },
  requestSetPrimaryBattery: () => {
    const [motor] = state.motors
    if (motor) motor.batteries = batteriesOf(['A', 'B'])
    return { user_motorcycle_id: motor?.id, battery_id: motor?.batteries[1]?.id }
  },
  toggleReadDAC: { engine_number: ENGINE },
  updateFirebaseDb: { ref_id: 'a', data: { engineNumber: ENGINE } },
  updateMotor: { id: 2001, mileage: 12_000 },
  updateMotorMileage: { engine_number: ENGINE, mileage: 12_000 },
  checkOilClaim: () => {
    reset('booking-in-service')
    const torve = state.bookings.find(({ id }) => id === 6001)?.torve
    return { ...LABEL, booking_number: BOOKING(), branch_code: torve }
  },
  checkOilScan: () => LABEL,
  checkQRGlobal: () => ({ qr_data: { qr_url: LABEL.qrcode } }),
  transferMotorSubmit: () => {
    photo('sharper')
    return { engine_number: 'NR12E3000029', stnk_photo: photo() }
  },
  transferProcess: () => {
    reset('transfers')
    return {
      id: state.transfers.find(
        ({ from, status }) => from === PEOPLE.budi && status === TransferMotorStatus.STATUS_WAITING,
      )?.id,
      status: 'approve',
    }
  },

  // Vouchers and points
  convertPoint: { point: '12' },
  redeemDealCode: () => [{ item_id: 902, code: 'poinku' }, 'sari'],
  redeemDigitalProduct: async () => {
    const phone_number = '081200000001'
    const [nominal] = await tell('listDigitalProductPulsa', { phone_number })
    return { ...nominal, phone_number }
  },
  redeemManual: { inventory_id: VOUCHERS.budisCoffee },
  redeemWithPoints: { item_id: 401, pin: DEMO_PIN },
  scanMerchant: () => visitCode(),
  sendNotifMerchant: async () => ({ merchant_trans_id: (await tell('scanMerchant', visitCode())).id }),
  uploadReceiptMerchant: async () => ({
    ...picture(),
    merchant_trans_id: String((await tell('scanMerchant', visitCode())).id),
  }),
  setFlashSaleRememberMe: { flashsale_id: 702, item_id: 70_203 },
  orvelPayLink: () => [{}, 'sari'],
  orvelpayQrisCallback: () => ({ transactionId: state.payments[0]?.id }),
  orvelpayQrisUpdatePaymentStatus: () => ({
    status: 'SUCCESS',
    transactionNumber: state.payments.find(({ amount }) => amount === 28_000)?.number,
  }),

  // Service
  bookingAcceptTnC: () => ({ booking_number: BOOKING() }),
  bookingRequestLimit: () => ({
    engine_number: ENGINE,
    torve_vtk_code: WORKSHOPS[0]?.code,
    request_reason: 'Motor kedua',
  }),
  bookingV2: () => ({
    motor_id: 2001,
    torveLocation: 2,
    bookingDate: openDayIn(4).replaceAll('-', ''),
    bookingTime: freeTime(2, openDayIn(4)),
    bookingType: 'bengkel',
    mileage: '9000',
    serviceSelection: { general: [{ service_id: 1 }], other: [] },
  }),
  bookingCancelRequestApproval: () => ({ ...asked('cancel'), status: 1 }),
  bookingRescheduleRequestApproval: () => ({ ...asked('reschedule'), status: 1 }),
  cancelBooking: () => ({ booking_number: BOOKING(), note_id: 1 }),
  checkIn: at('booking-checked-in', () => ({ booking_number: BOOKING(), voucher: [] })),
  checkKiravaDiscount: at('booking-finished', () => ({ booking_number: BOOKING(), redeem_kirava: 1000 })),
  kpbClaim: at('coupon-at-workshop', () => {
    const { number, torve } = state.bookings.at(-1) as Booking
    return {
      booking_number: number,
      engine_number: ENGINE,
      mileage: '7700',
      torve_id: torve,
      service_date: dayIn(),
      type: 'KPB3',
      image_url: photo(),
    }
  }),
  paymentBooking: at('booking-finished', () => ({ booking_number: BOOKING(), type: 'qris', payment_type: 'final' })),
  rescheduleBooking: () => ({ booking_number: BOOKING(), date: openDayIn(9), time: freeTime(1, openDayIn(9)) }),
  setPoint: {},
  torveRating: at('booking-finished', () => ({
    bookingId: 6001,
    bookingType: 'bengkel',
    rating: 4,
    tag_rating_id: [401],
  })),
  orderRating: () => ({
    orderId: state.orders.find(({ id }) => id === ORDERS.budisHelmet)?.record.order_id,
    orderType: 'catalogue',
    rating: 5,
    tag_rating_id: [],
  }),
  updateSelectedBookingVoucher: at('booking-checked-in', () => ({
    booking_id: 6001,
    booking_update: 'update',
    voucher: [{ code: state.vouchers.find(({ id }) => id === VOUCHERS.budisOil)?.code }],
  })),
  confirmCheckin: () => arrived({}),
  createEmergencyBooking: {
    motorcycle_id: 2001,
    address: 'Jl. Merdeka Barat',
    latitude: -6.17,
    longitude: 106.82,
    problems: '4,1',
    province_id: 31,
    city_id: 3171,
  },
  emergencyBookingRating: () => repaired({ service_id: 6900, rating: 5, notes: '' }),
  postCheckinEmergency: () => arrived({ service_id: 6900 }),
  postSaveEmergency: { emergency_call_id: 1, emergency_service_item_id: 0, latitude: -6.17, longitude: 106.82 },
  postSurvey: () => repaired({ service_id: 6900, answers: [1, 2, 3].map((id) => ({ id, answer_id: id * 10 })) }),
  contractSvcPayment: {
    payment_method: 'orvelpay',
    reference_id: 1,
    regional_id: 1,
    motorcycle_id: 2002,
    contract_service: { id: 1, package_group_price: 349_000 },
  },

  // Buying
  addWishlist: () => [{ type: 'H1', variant_id: 90_202, reference_id: 9 }, 'sari'],
  deleteWishlist: async () => {
    const { id } = await tell('addWishlist', { type: 'H1', variant_id: 90_202, reference_id: 9 }, 'sari')
    return [{ id }, 'sari']
  },
  orderMotor: { varian_id: 202, regional_id: 1, buying_method: 'TUNAI' },
  creditPriorityCheck: {
    income: '9000000',
    outcome: '3000000',
    product_code: 'VTK-ARK202-1',
    city_id: 1,
    installment_down_payment_price: 5_500_000,
    installment_period: 12,
  },
  creditScoreSubmit: () => ({ ...CREDIT, nik_image: { url: photo() } }),
  creditScoreUploadKtp: () => picture(),
  jorfBilling: async () => {
    const { inquiry_id, grand_total, total_price } = await tell('getJorfCustomerContract', { contract_no: contract() })
    return { inquiry_id, user_payment_amount: total_price ?? grand_total }
  },
  jorfRecordContract: () => ({ no_kontrak: contract() }),
  postToggleReminder: { installment_reminder: '1' },
  catalogCartSave: { items: [{ id: 3302, qty: 2, size: 'L' }] },
  catalogCartDelete: async () => {
    await tell('catalogCartSave', { items: [{ id: 3302, qty: 2, size: 'L' }] })
    return { items: [{ id: state.shopCarts[0]?.id }] }
  },
  createQuestion: { catalogue_transaction_id: ORDERS.budisParts, question_from_customer: 'Kapan siap?' },
  orderCatalog: async () => ({ ...(await goods()), payment: { process: 'NOW', method: 'QRIS' } }),
  postCancelCatalogue: () => ordered(),
  postTrackingH3DeliveryConfirmation: async () => {
    const { order_id } = await ordered(BATTERY)
    for (const label of ['Dealer confirms', 'Ready to be picked up']) runAction('Orders of parts', order_id, label)
    return { order_id, part_number: '31916-IRD-001' }
  },
  ridingTestSave: async () => {
    const torve = { torve_id: 2, book_date: openDayIn(4) }
    const [{ shift }] = await tell('ridingTestSchedule', torve)
    return { varian_id: 202, variant_id: 202, payment_method: 'cash', riding_test: { ...torve, shift } }
  },
  postSaveTradeIn: () => OLD_MOTOR(),
  postCancelTradeIn: async () => ({ id: (await tell('postSaveTradeIn', OLD_MOTOR())).tradein.id }),
  postAgreeOffer: () => offer(),
  postCancelOffer: () => ({ ...offer(), type: 'price_disagree_cancel' }),
  uploadMedia: () => picture(),
  buyInsurancePackageMotor: insured,
  payQrisInsurancePackage: async () => {
    await tell('buyInsurancePackageMotor', await insured())
    return { id: state.purchases[0]?.id, type_epayment: 'qris' }
  },
  postClaimInsurance: { polis_number: `POL-${thisYear()}-007501`, engine_number: ENGINE },
  submitInsuranceRenewal: RENEWAL,
  payInsuranceRenewal: async () => ({ ...RENEWAL, ...(await tell('submitInsuranceRenewal', RENEWAL)) }),

  // Going out
  checkInEvent: { event_data: btoa('{"event_id":"9001"}'), qr_data: 'VELMO-EVENT/9001' },
  generateQrEventTestRide: at('event-test-ride', () => ({
    event_registration_id: state.ticketOrders.find(
      ({ event, person }) => event === EVENTS.expo && person === PEOPLE.budi,
    )?.id,
    riding_test_motorcycle: [202],
  })),
  postOrderEvent: { event_id: 9002, ticket_id: 90_021, ticket_amount: 1 },
  postRegisterVisitorEvent: async () => ({ order_id: await tickets(), visitors: VISITORS, riding_test_data: [] }),
  postCheckoutEvent: async () => ({ order_id: await visitors() }),
  submitPaymentEvent: async () => {
    const order_id = await visitors()
    await tell('postCheckoutEvent', { order_id })
    return { order_id, payment_method: 'qris' }
  },
  saveEventRegisteredTestRide: async () => ({
    event_registration_id: await arrival(),
    name: 'Budi',
    handphone: BUDI,
    subdistrict_id: 317_101,
  }),
  setEventRegistration: () => [{ event_id: 9003, name: 'Dewi', phone_number: '081200000004' }, 'dewi'],
  updateEventAddMotorTestRide: () => ({
    order_id: state.ticketOrders.find(({ event, person }) => event === EVENTS.expo && person === PEOPLE.budi)?.id,
    riding_test_data: [202],
  }),
  createOrderMBBV: TRIP,
  registerPassengerMBBV: async () => {
    await tell('createOrderMBBV', TRIP)
    return { ...adult, passenger_number: 1 }
  },
  registerMotorMBBV: async () => {
    await traveller()
    return { motorcycle_engine_number: ENGINE, motorcycle_image_stnk: photo() }
  },
  registerSeatMBBV: async () => {
    await traveller()
    return { bus_id: 3011, type: 'departure', trip_id: 301, seat_id: [301_107] }
  },
  uploadStnkMBBV: () => picture(),
  setWantVoucherMBBV: at('homecoming-ready', () => ({})),
  checkoutOrderMBBV: at('homecoming-ready', () => ({ order_id: 4803, payment_type: 'orvelpay' })),
  cancelOrderMBBV: at('homecoming-qris', () => ({})),
  postRegisterHomecoming: { ...TRIP, motorcycle_engine_number: ENGINE, payment_type: 'doku', passengers: [adult] },

  // Help, messages and games
  createChatTicket: () => {
    const { id: room_id } = addConversation('sari', 'Sari', clock.now(), ['Halo'])
    return [{ room_id, qiscus_user_id: 'sari', sub_category_code: '4.2' }, 'sari']
  },
  postConsultationRate: FEEDBACK,
  updateConsultationRate: async () => {
    await tell('postConsultationRate', FEEDBACK)
    return { ...FEEDBACK, feedback_type: 'thumbs-down', feedback_option_answer: [4] }
  },
  rateChatTicket: () => {
    const [, closed] = state.chatTickets
    return { room_id: closed?.room_id, ticket_number: closed?.ticket_number, rating: 4 }
  },
  setComplaint: { type: 'H3', id: ORDERS.budisParts, histories: {}, complaint: 'Botolnya bocor' },
  readInbox: async () => {
    sendPush(
      { title: 'Servis selesai', body: 'Siap diambil', data: { navigate: 'BookingFinish' } },
      { person: PEOPLE.budi },
    )
    const { data } = await tell('getNewInbox', { category: 'transaksi', limit: 12, page: 1 })
    return { notification_id: data[0].info.id }
  },
  readInboxByCategory: { category: 'info' },
  checkKiravaToPlayZiruz: async () => ({ banner_id: SCORE }),
  redeemKiravaZiruz: () => {
    state.scoreGuesses.set('guess', { person: PEOPLE.budi, banner: SCORE, score: '2-1' })
    return { banner_id: SCORE }
  },
  hasPlayed: async () => [await challenge(), 'dewi'],
  submitDailyChallenge: async () => {
    const body = await challenge()
    await tell('hasPlayed', body, 'dewi')
    return [body, 'dewi']
  },
  postPersonalitySave: QUIZ,
  promoQuestClaimReward: async () => {
    await tell('postPersonalitySave', QUIZ)
    await tell('setDailyCheckIn', { daily_login_id: 1001 })
    await tell('convertPoint', { point: 4 })
    return { main_quest_id: 61 }
  },
  startSurvey: { survey_id: 1 },
  saveOnlineSurveyAnswer: async () => ({ survey_id: 1, ...(await tell('startSurvey', { survey_id: 1 })) }),
  saveSurveyAnswer: { survey_id: 802, question_id: 1, answers_id: [10], survey_type: 'h2', type_id: 6002 },
  setDailyCheckIn: { daily_login_id: 1001 },
  setDailyCheckInRemider: { daily_login_id: 1001 },
  setReminder: { is_daily_challenge_reminder: 1 },
  submitFreeplayTriviaAnswer: { trivia_question_id: 5, trivia_answer_id: 51 },
  submitTriviaAnswer: { trivia_question_id: 5, trivia_answer_id: 51 },
  torveRatingUpdate: async () => {
    reset('booking-finished')
    await tell('torveRating', { bookingId: 6001, bookingType: 'bengkel', rating: 4, tag_rating_id: [] })
    return { ratingId: 6001, type: 'bengkel', bookingId: 6001, bookingType: 'bengkel', rating: 5, tag_rating_id: [] }
  },
}

/** What the app sends there, and with whose token. */
export async function exampleOf(name: EndpointName): Promise<{ body: object; token?: string }> {
  const example = EXAMPLES[name] ?? {}
  const made = typeof example === 'function' ? await example() : example
  const [body, by] = Array.isArray(made) ? (made as Asked) : [made]
  return { body, token: tokenBy(by) }
}
