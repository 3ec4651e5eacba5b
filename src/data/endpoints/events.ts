import type {
  EventFilterOptions,
  EventOrderRecord,
  EventPaymentOptions,
  EventPaymentRecord,
  EventPlacedOrder,
  EventRecord,
  EventRegistrationBody,
  EventTestRideBody,
  EventTestRideMotorcycle,
  EventVisitorBody,
  PartnerRegistration,
} from '@/data/records/events'
import type { Amount } from '@/helpers/numbers'
import type { HowToPay } from '../records/payment'
import { get, post, type With } from './define'

type Id = number | string

interface ListParams {
  region_id?: [Id] | null
  show?: string
  lat?: Amount
  lon?: Amount
}

export const eventsEndpoints = {
  /** The page's own event goes along as Base64 of its JSON text. */
  checkInEvent: post<
    With<EventRecord, { type: string; voucherAvailable: number }>,
    { event_data: string; qr_data: string }
  >({ changes: true, seenIn: 'Tiket Saya' }),
  /** Gives the page on which whoever scanned the code registers. */
  checkInEventZazuz: post<{ url?: string }, { url: string }>({ no: 'NOT_FOUND' }),
  contractSvcQRISHowToPay: post<HowToPay, { transaction_id?: Id }>(),
  generateQrEventTestRide: post<
    Pick<EventRecord, 'entry_qr' | 'riding_test_motorcycle' | 'riding_test_motorcycle_selected'>,
    { event_registration_id?: Id; riding_test_motorcycle: Id[] }
  >({ sets: true }),
  /** The details take an id after the path: of the event, of a registration, or of an order. */
  getDetailEvent: get<EventRecord>(),
  getDetailEventV2: get<EventRecord>(),
  getDetailMyEvent: get<EventOrderRecord>({ no: 'NOT_FOUND' }),
  getDetailRegisteredEvent: get<EventRecord>(),
  /** What a partner's form has brought. */
  getDetailUserRegisteredEvent: get<PartnerRegistration, { event_id?: Id }>(),
  getEventPaymentMethod: get<EventPaymentOptions>(),
  /** All at once; the older list filters for itself. */
  getEvents: get<{ rows: EventRecord[] }, ListParams & { keywords?: string }>(),
  getFilterEvent: get<EventFilterOptions>(),
  /** Size and start of the page follow the path. Several values of a filter are joined by commas. */
  getListEvent: get<
    { data: EventRecord[] },
    ListParams & {
      keyword?: string
      category?: string
      type?: string
      ticket_type?: string
      test_ride?: string
      sort?: string
    }
  >(),
  getMyEvent: get<{ data: EventOrderRecord[] }, { type?: string }>(),
  /** With an event's id it is refused while tickets for that event wait to be paid. */
  getPaymentEventStatus: get<{ order_status?: string }, { transaction_id?: Id; event_id?: Id; type?: string }>({
    no: 'UNFINISHED',
  }),
  getRegisteredEvent: get<{ rows: EventRecord[] }>(),
  postCheckoutEvent: post<{ order_id: Id; order_status: string }, { order_id: Id }>({
    changes: true,
    seenIn: 'Tiket Saya',
  }),
  /** Keeps the tickets while their visitors are named. */
  postOrderEvent: post<Partial<EventPlacedOrder>, { event_id?: Id; ticket_id?: Id; ticket_amount: number }>({
    sets: true,
  }),
  postRegisterVisitorEvent: post<
    { order_id: Id },
    { order_id: Id; visitors: EventVisitorBody[]; riding_test_data: Id[] }
  >({ sets: true }),
  ridingTestMotor: post<EventTestRideMotorcycle[], { riding_test_motorcycle: Id[] }>(),
  saveEventRegisteredTestRide: post<{ event_registration_id: Id }, EventTestRideBody>({
    changes: ['event_registration_id'],
    seenIn: 'Tiket Saya',
  }),
  /** Friends can be registered too. */
  setEventRegistration: post<{ event_registration_id: Id }, EventRegistrationBody>({
    adds: ['event_id'],
    seenIn: 'Tiket Saya',
  }),
  submitPaymentEvent: post<EventPaymentRecord, { order_id: Id; payment_method: string }>({ sets: true }),
  updateEventAddMotorTestRide: post<{ order_id: Id }, { order_id: Id; riding_test_data: EventTestRideMotorcycle[] }>({
    sets: true,
  }),
}
