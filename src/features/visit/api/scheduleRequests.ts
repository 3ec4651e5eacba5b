import { blocking } from '@/data/blocking'
import { RootNavigation } from '@/data/navigation/root'
import { defaultError } from '@/data/popups'
import { useResource } from '@/data/queries/useResource'
import { showModal } from '@/data/queue'
import { bookingsChanged } from '@/features/booking'
import { normalizeBoolean } from '@/helpers/params'
import type { ScheduleConfirmationParams } from '../params'

/** What the workshop asks of a booking, and the way to answer. */
export function useBookingScheduleAPI({
  id = 0,
  booking_number = '',
  confirmation_type,
}: ScheduleConfirmationParams = {}) {
  const asked = { id, booking_number }
  const detail = (type: typeof confirmation_type) => ({
    query: { enabled: Boolean(id) && confirmation_type === type, params: asked },
  })
  const reschedule = useResource('bookingRescheduleRequestDetail', detail('reschedule')).query
  const cancel = useResource('bookingCancelRequestDetail', detail('cancel')).query
  const off = { query: { enabled: false } }
  const answerMove = useResource('bookingRescheduleRequestApproval', off).mutation
  const answerCancel = useResource('bookingCancelRequestApproval', off).mutation

  const isMove = confirmation_type === 'reschedule'
  const query = isMove ? reschedule : cancel
  const isKnownType = isMove || confirmation_type === 'cancel'
  return {
    data: (isKnownType && query.data?.data) || null,
    error: query.error,
    isLoading: isKnownType && query.isPending && !query.error,
    isStateLoading: query.isFetching,
    refetch: query.refetch,
    confirm: (status: number | string) =>
      (isMove ? answerMove : answerCancel).mutateAsync({ data: { ...asked, status } }),
  }
}

const openActivity = () => RootNavigation.navigate('Activity', { tabIndex: 0 })

export function useBookingScheduleConfirmation(params: ScheduleConfirmationParams) {
  const { confirm, ...request } = useBookingScheduleAPI(params)
  const send = blocking(confirm)
  return {
    ...request,
    confirm: async (value: number | string) => {
      // Nothing is left to be answered.
      if (normalizeBoolean(request.data?.is_expired)) return openActivity()
      try {
        const { title, msg } = await send(value)
        void bookingsChanged()
        void request.refetch()
        showModal({ title, text: msg, iconName: 'iconDone', buttonText: 'OK', onButtonPress: openActivity })
      } catch (error) {
        defaultError(error)
        void request.refetch()
      }
    },
  }
}
