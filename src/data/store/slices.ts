import { combineReducers } from 'redux'
import { addMotorEmergencyReducer } from './addMotorEmergency'
import { bookingReducer } from './booking'
import { cartReducer } from './cart'
import { slice } from './define'
import { eventReducer } from './event'
import { fetchReducer } from './fetch'
import { globalReducer } from './global'
import { insurancePurchaseReducer } from './insurancePurchase'
import { jorfReducer } from './jorf'
import { locationPickerReducer } from './locationPicker'
import { mediaReducer } from './media'
import { motorCertificationReducer } from './motorCertification'
import { commonReqReducer } from './older/commonReq'
import { dailyChallengeReducer } from './older/dailyChallenge'
import { eventFilterReducer } from './older/eventFilter'
import { geoLocationReducer } from './older/geoLocation'
import { loadingReducer } from './older/loading'
import { loginReducer } from './older/login'
import { motorDetailReducer } from './older/motorDetail'
import { myInboxReducer } from './older/myInbox'
import { promoReducer } from './older/promo'
import { userReducer } from './older/user'
import { selectedVoucherReducer } from './selectedVoucher'
import { servicesReducer } from './services'
import { trackingOrderReducer } from './trackingOrder'
import { transferMotorReducer } from './transferMotor'
import { userFlowReducer } from './userFlow'

export type Bag = Record<string, unknown>
/** What is in hand, by where the store keeps it. */
export type Work = Record<'slices' | 'userFlow' | 'global', Bag>

export interface LayersState {
  front: string
  /** The work of every other layer that has pages. */
  held: Record<string, Work>
}

export const slices = combineReducers({
  booking: bookingReducer,
  cart: cartReducer,
  fetch: fetchReducer,
  loading: loadingReducer,
  services: servicesReducer,
  user: userReducer,
  userFlow: userFlowReducer,
  login: loginReducer,
  global: globalReducer,
  geoLocation: geoLocationReducer,
  commonReq: commonReqReducer,
  promo: promoReducer,
  dailyChallenge: dailyChallengeReducer,
  trackingOrder: trackingOrderReducer,
  myInbox: myInboxReducer,
  selectedVoucher: selectedVoucherReducer,
  addMotorEmergency: addMotorEmergencyReducer,
  transferMotor: transferMotorReducer,
  insurancePurchase: insurancePurchaseReducer,
  motorCertification: motorCertificationReducer,
  motorDetail: motorDetailReducer,
  media: mediaReducer,
  jorfReducer,
  event: eventReducer,
  locationPicker: locationPickerReducer,
  eventFilter: eventFilterReducer,
  layers: slice<LayersState>({ front: '', held: {} }, {}),
})

export type RootState = ReturnType<typeof slices>
