import { useMutation } from '@tanstack/react-query'
import { blocking } from '@/data/blocking'
import { type Content, FETCH } from '@/data/fetch'
import { bookingQueryKeys } from '@/data/queries/bookings'
import { useOwnQuery } from '@/data/queries/useOwnQuery'
import { vouchersChanged } from '@/data/queries/vouchers'
import { dataOr } from '@/data/services/answer'
import { bookingsChanged } from '@/features/booking'
import { motorsChanged } from '@/features/motor'

/** Why people cancel; the one with the id 0 is to be told in one's own words. */
export const useCancelReasonsQuery = () =>
  useOwnQuery({
    queryKey: [...bookingQueryKeys.all, 'cancel-reasons'],
    queryFn: () => dataOr(FETCH.cancelBookingReason(), []),
  })

export const useCancelBookingMutation = () =>
  useMutation({
    mutationFn: blocking((body: Content<'cancelBooking'>) => FETCH.cancelBooking({}, body)),
    onSuccess: () => {
      void Promise.all([vouchersChanged(), motorsChanged()])
    },
    // Also what was refused: the workshop may have gone on meanwhile.
    onSettled: () => {
      void bookingsChanged()
    },
  })
