import { type Content, FETCH } from '@/data/fetch'
import type { EventOrderRecord, EventPaymentOptions, EventPaymentRecord, EventRecord } from '@/data/records/events'
import { dataOr } from '@/data/services/answer'
import { normalizeBoolean } from '@/helpers/params'

type Id = number | string

/** Each filter is off when it is empty or "all". */
export function filterEventList<Event extends EventRecord>(
  events: Event[],
  type?: string,
  ticketType?: string,
  testRide?: string,
): Event[] {
  const isOn = (filter?: string) => Boolean(filter) && filter !== 'all'
  let list = events
  if (isOn(type)) list = list.filter((event) => event.type === type)
  if (isOn(ticketType)) list = list.filter((event) => normalizeBoolean(event.is_paid_event) === (ticketType === 'paid'))
  if (isOn(testRide)) list = list.filter((event) => normalizeBoolean(event.is_riding_test) === (testRide === '1'))
  return list
}

const get = async (params?: Content<'getEvents'>) =>
  (await FETCH.getEvents({ requestName: 'events' }, params)).data?.rows || []

/** The three details share one entry of the `fetch` slice: it holds the event that was opened last. */
const DETAIL = { requestName: 'detailEvent' }

export const eventService = {
  get,
  getWithType: async (params?: Content<'getEvents'>, type?: string, ticketType?: string, testRide?: string) =>
    filterEventList(await get(params), type, ticketType, testRide),
  getRegisteredEvent: async () => (await FETCH.getRegisteredEvent({ requestName: 'registeredEvent' })).data?.rows || [],
  getDetailEvent: (eventId: Id) => dataOr(FETCH.getDetailEvent(DETAIL, {}, eventId), {} as EventRecord),
  getDetailEventV2: (eventId: Id) => dataOr(FETCH.getDetailEventV2(DETAIL, {}, eventId), {} as EventRecord),
  getDetailRegisteredEvent: (id: Id) => dataOr(FETCH.getDetailRegisteredEvent(DETAIL, {}, id), {} as EventRecord),
  getListEvent: async (params?: Content<'getListEvent'>, limit = 10, offset = 0) =>
    (await FETCH.getListEvent({ requestName: 'listEvent' }, params, `/${limit}/${offset}`)).data?.data || [],
  getFilterEvent: () => dataOr(FETCH.getFilterEvent({ requestName: 'filterEvent' }, {}), []),
  orderEvent: (body: Content<'postOrderEvent'>) =>
    dataOr(FETCH.postOrderEvent({ requestName: 'orderEvent' }, body), null),
  registerVisitorEvent: (body: Content<'postRegisterVisitorEvent'>) =>
    dataOr(FETCH.postRegisterVisitorEvent({ requestName: 'registerVisitorEvent' }, body), null),
  checkoutEvent: (body: Content<'postCheckoutEvent'>) =>
    dataOr(FETCH.postCheckoutEvent({ requestName: 'checkoutEvent' }, body), null),
  getEventPaymentMethod: ({ orderId }: { orderId: Id }) =>
    dataOr(FETCH.getEventPaymentMethod({ requestName: 'eventPaymentMethod' }, {}, orderId), {} as EventPaymentOptions),
  submitEventPayment: (body: Content<'submitPaymentEvent'>) =>
    dataOr(FETCH.submitPaymentEvent({ requestName: 'eventSubmitPayment' }, body), {} as EventPaymentRecord),
  checkPaymentStatus: (id: Id, kind: 'transaction' | 'event' = 'transaction') =>
    dataOr(
      FETCH.getPaymentEventStatus(
        { requestName: 'paymentEventStatus' },
        kind === 'transaction' ? { transaction_id: id } : { event_id: id },
      ),
      null,
    ),
  getMyEvent: async (type = 'new') => (await FETCH.getMyEvent({ requestName: 'myEvent' }, { type })).data?.data || [],
  getDetailMyEvent: (id: Id) =>
    dataOr(FETCH.getDetailMyEvent({ requestName: 'detailMyEvent' }, {}, id), {} as EventOrderRecord),
  updateEventTestRide: (body: Content<'updateEventAddMotorTestRide'>) =>
    dataOr(FETCH.updateEventAddMotorTestRide({ requestName: 'updateEventAddMotorTestRide' }, body), {}),
}
