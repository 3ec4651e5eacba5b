import { useMutation, useQuery } from '@tanstack/react-query'
import { IMPATIENT } from '@/data/blocking'
import { type Content, FETCH } from '@/data/fetch'
import { defaultError } from '@/data/popups'
import { askAnew } from '@/data/queries/queryClient'
import type { EventRecord } from '@/data/records/events'
import { EVENT_KEYS } from './detail'
import { eventService } from './eventService'
import { MY_EVENT_DETAIL_QUERY_KEY, MY_EVENT_QUERY_KEY, REGISTERED_EVENT_LIST_QUERY_KEY } from './mine'

export const EVENT_PAYMENT_METHOD_QUERY_KEY = 'eventPaymentMethod'
export const EVENT_PAYMENT_STATUS_MUTATION_KEY = 'eventPaymentStatus'

type Id = number | string

/** Tickets were ordered, paid or changed: what is left of them, and the person's own, are asked for again. */
export const ticketsChanged = () =>
  askAnew(
    [EVENT_KEYS.detail(0, false)[0]],
    [MY_EVENT_DETAIL_QUERY_KEY],
    [MY_EVENT_QUERY_KEY],
    [REGISTERED_EVENT_LIST_QUERY_KEY],
  )

/** Where and when an event takes place, as far as anybody knows at this moment. */
export async function lookAtEvent({ event_id, id }: EventRecord): Promise<EventRecord> {
  const { start_date, end_date, start_time, end_time, location, latitude, longitude } =
    await eventService.getDetailEvent(event_id || id || '')
  return { start_date, end_date, start_time, end_time, location, latitude, longitude }
}

export const register = (guest: Content<'setEventRegistration'>) => FETCH.setEventRegistration({}, guest)

/** Who asks for them says what a failure means. */
export const useEventOrderMutation = () => useMutation({ mutationFn: eventService.orderEvent })
export const useEventCheckoutMutation = () => useMutation({ mutationFn: eventService.checkoutEvent })
export const useEventSubmitPaymentMutation = () => useMutation({ mutationFn: eventService.submitEventPayment })

export const useRegisterVisitorMutation = () => useMutation({ mutationFn: eventService.registerVisitorEvent })

export const useEventUpdateTestRideMutation = () =>
  useMutation({
    mutationFn: eventService.updateEventTestRide,
    onSuccess: () => void ticketsChanged(),
    onError: defaultError,
  })

/** How an order can be paid, and the event that its tickets are for. */
async function loadPayment(orderId: Id) {
  const [options, { event }] = await Promise.all([
    eventService.getEventPaymentMethod({ orderId }),
    eventService.getDetailMyEvent(orderId),
  ])
  return { ...options, event }
}

export const useGetEventPaymentMethod = ({ orderId }: { orderId?: Id }) =>
  useQuery({
    queryKey: [EVENT_PAYMENT_METHOD_QUERY_KEY, orderId],
    queryFn: () => loadPayment(orderId as Id),
    enabled: Boolean(orderId),
  })

/** Whether a payment has arrived; with the type "event" whether nothing is left to pay for an event. */
export const useCheckPaymentStatus = () =>
  useMutation({
    mutationKey: [EVENT_PAYMENT_STATUS_MUTATION_KEY],
    mutationFn: ({ id, type = 'transaction' }: { id: Id; type?: 'transaction' | 'event' }) =>
      eventService.checkPaymentStatus(id, type),
  })

/** Asks what has become of a QRIS payment: "paid" once the money is there, "failed" once it can't come any more. */
export const useEventPaymentStatus = (transaction_id?: Id) =>
  useMutation({
    mutationKey: [EVENT_PAYMENT_STATUS_MUTATION_KEY],
    mutationFn: async () => {
      const { data } = await FETCH.getPaymentEventStatus(IMPATIENT, { transaction_id })
      return data?.order_status?.toLowerCase()
    },
  }).mutateAsync

export const useEventHowToPay = (transaction_id?: Id) =>
  useQuery({
    queryKey: ['eventHowToPay', transaction_id],
    queryFn: async () => (await FETCH.contractSvcQRISHowToPay({}, { transaction_id })).data ?? null,
    enabled: Boolean(transaction_id),
  })
