import type { EventPaymentRecord, EventPlacedOrder, EventRecord, EventTestRideMotorcycle } from '@/data/records/events'
import { slice } from './define'

export const TYPE = {
  SET_REGISTRATION_DATA: 'event/registrationData/SET',
  CLEAR_REGISTRATION_DATA: 'event/registrationData/CLEAR',
  SET: 'event/set',
  CLEAR: 'event/clear',
} as const

export interface EventRegistration {
  fullName?: string
  email?: string
  phoneNumber?: string
  isSelfRegister?: boolean
  selectedVehicle?: EventTestRideMotorcycle[]
  name?: string
  phone_number?: string
  domicile?: string
}

/** The event registration and payment in progress. */
export interface EventState {
  registrationData: EventRegistration
  eventDetail?: EventRecord
  orderData?: EventPlacedOrder
  eventPayment?: EventPaymentRecord
}

const initial: EventState = { registrationData: { fullName: '', email: '', phoneNumber: '', isSelfRegister: false } }

export const eventReducer = slice<EventState>(initial, {
  [TYPE.SET_REGISTRATION_DATA]: (state, { payload }: { payload: EventRegistration }) => ({
    ...state,
    registrationData: { ...state.registrationData, ...payload },
  }),
  [TYPE.CLEAR_REGISTRATION_DATA]: (state) => ({ ...state, registrationData: {} }),
  [TYPE.SET]: (state, { payload }: { payload: Partial<EventState> }) => ({ ...state, ...payload }),
  [TYPE.CLEAR]: () => ({ registrationData: { ...initial.registrationData } }),
})
