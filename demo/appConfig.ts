import { edition } from '@editions'
import type { appEndpoints } from '@/data/endpoints/app'
import type { MdConfig, RemoteConfig } from '@/data/records/config'
import { APP_URL, ownAddress } from './addresses'
import { required } from './checks'
import { handlers, open } from './define'
import { issueSecureConfig } from './envelope'
import './push'
import { part, scenario } from './state'

declare module './state' {
  interface State {
    /** The app's settings; scenarios change single ones. */
    config: RemoteConfig & { mdConfig: MdConfig }
  }
}

/** A top-level key replaces the build's whole value for it, so every record here is complete. */
const dealerConfig = (): MdConfig => ({
  booking: {
    adjustMaxMonth: 3,
    adjustMaxDay: 0,
    adjustMinDay: 0,
    isPriceEmpty: false,
    serviceRegularTitle: 'Pilih Servis Regular',
    serviceRegularDesc: 'Servis utama yang perlu dilakukan untuk menjaga performa terbaik motormu.',
    serviceOtherTitle: 'Pilih Servis Lainnya',
    serviceOtherDesc: 'Servis tambahan yang dapat melengkapi servis regular kamu.',
    successDesc: 'Servis berhasil dipesan',
    titleHomeBooking: 'Servis di Rumah',
  },
  new_booking_flow: true,
  change_voucher_after_check_in: true,
  kpb_4x_oil_voucher_toggle: true,
  scan_oil_required: true,
  temp_vehicle: 'B1234XYZ',
  invoice: { title: 'Invoice Servis' },
  voucher: { maxVoucherStacking: 3 },
  dealsCategory: { serviceAndPart: 1 },
  catalogue: { h3: { stock_information: true } },
  order_H3_cancelation_enabled: true,
  is_show_motorcycle_purchase_method: true,
  support_jorf: { isShow: true },
  support_order_referral: { isShow: true },
  jorf_kredit_feature: true,
  orvelpay_qrpay_feature: true,
  loyalty_v2_feature: true,
  qr_membership_loyalty: true,
  is_use_pin: true,
  pin_setting: {
    pin_openapp: false,
    pin_login: true,
    pin_register: true,
    pin_booking: true,
    pin_voucher: true,
    pin_forgetpassword: true,
  },
  isCaptcha: { isShow: true },
  otp: { title: 'Whatsapp' },
  show_nik_in_register: false,
  checklistAcceptPromo: { isShow: true, text: 'Saya bersedia menerima info promo dan penawaran menarik' },
  referral: { isMandatory: false, maxReferral: 6 },
  editProfile: { isRequireEmail: true, isSubscribeVisible: true },
  deleteAccount: { isShow: true },
  userProfile: { isShowQr: true },
  email_cs: 'halo@rodana.example',
  dashboardTheme: 'A',
  global: { isColorfulIcon: true },
  iconContract: { isShow: true },
  iconEmergency: { isShow: true },
  iconGames: { isShow: true },
  iconTrackingOrder: { isShow: true },
  iconTradeIn: { isImproveReady: true },
  games: { isShow: true },
  isShowTada: true,
  qtrust: { isShow: true },
  dashboard: { findTorve: { hideDistance: false } },
  geoCoding: { enable: true, distance: 5 },
  location: { latitude: -6.1754, longitude: 106.8272 },
  search_keyword_interval_setting: 3,
  search_keyword_len_limit: 30,
  free_text_my_motor: 'Servis hemat bulan ini',
  myMotor: { addMotorQrEnabled: true, customInsuranceText: '' },
  motorCertification: { isShow: true },
  motorTransfer: { isOnlyTorve: false },
  insurance: {
    isShow: true,
    buyEnable: true,
    hasMotorInsurance: true,
    hasForm: true,
    hasRejectApi: true,
    hidePendingPayment: false,
    hideRenewalPaymentList: false,
    renewalType: 'SUBMIT',
    formDetail: { hasPersonalDataForm: true, isMotorAndLifeSame: false },
  },
  tracking: {
    isShow: true,
    onlineH1: { isShow: true },
    ho: { isShow: true, placeholder: 'Nomor order', hasProgressBar: true },
  },
  isShowEstimateTracking: { isShow: true },
  homecoming: { isShow: true, hasRegistration: true, hasPray: true, hasMotorTracking: true, hasRelaxVelmo: true },
  mbbv: {
    tnc_mbbv: 'Saya menyetujui syarat dan ketentuan program mudik bareng.',
    tnc_mbbv_pdp: [
      'Data penumpang hanya dipakai untuk perjalanan mudik bareng.',
      'Data dihapus paling lambat 90 hari setelah perjalanan selesai.',
    ],
  },
  qiscus: { isShow: true, botName: 'Rona' },
  ChatBotUrl: ownAddress('/pages/chatbot'),
  isFirebaseAnalyticEnabled: false,
})

part('config', () => ({
  mdConfig: dealerConfig(),
  status: 'live',
  version: edition.versionCode,
  version_ios: edition.versionCode,
  share_url: APP_URL,
  is_chatbot_enable: false,
  qiscus: {
    qiscus_channel_id: 1,
    help_mapping_category: [
      {
        category_type: 'h2',
        category: 'Servis',
        sub_category: 'Booking Servis',
        category_code: 'SRV',
        sub_category_code: 'SRV-BOOK',
      },
    ],
  },
  event_from_dms: false,
  is_orvelpay_connect: 1,
  detailingParts: 1,
  disableDevMenu: false,
  is_map_enable: false,
  renewal_and_claim_insurance: true,
  deleteAccountMessage: 'Penghapusan akun akan menghapus seluruh data dan riwayat aktivitasmu',
  motorStart: 2012,
}))

scenario('maintenance', 'The service is closed for maintenance', ({ config }) => {
  config.status = 'maintenance'
})
scenario('update-offered', 'A newer app is in the store', ({ config }) => {
  config.version = config.version_ios = edition.versionCode + 1
})
scenario('update-forced', 'The app is too old to go on', ({ config }) => {
  config.version = config.version_ios = edition.versionCode + 2
})
scenario('pin-at-start', 'The Kirava PIN is asked for whenever the app opens', ({ config }) => {
  config.mdConfig.pin_setting = { ...config.mdConfig.pin_setting, pin_openapp: true }
})
scenario('no-pin', 'The Kirava PIN is switched off', ({ config }) => {
  config.mdConfig.is_use_pin = false
})

export const appHandlers = handlers<typeof appEndpoints>({
  remoteConfig: open(({ state }) => state.config),
  getEncConfig: open(({ headers }) => issueSecureConfig(headers)),
  deviceInfo: open(() => null),
  firebaseToken: ({ user, body, state }) => {
    state.pushTokens.set(required(body.token, 'token', 300), user.id)
    return null
  },
})
