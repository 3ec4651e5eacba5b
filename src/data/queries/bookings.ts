import { useMutation, useQuery } from '@tanstack/react-query'
import { rodanaQueryClient } from '@/data/queryClient'
import type { BookingVoucherUpdate } from '@/data/records/voucher'
import { bookingService } from '@/data/services/bookingService'
import { bookingAction } from '@/data/store/actions'
import { useAuthRedux } from './useAuthRedux'
import { type Callbacks, telling } from './vouchers'

type Id = number | string

const ALL = ['booking'] as const
const DETAIL = [...ALL, 'detail'] as const

export const bookingQueryKeys = {
  all: ALL,
  detail: (id?: Id | null) => [...DETAIL, id] as const,
  detailProcess: (id?: Id | null) => [...ALL, 'detail-process', id] as const,
}

export const useBookingTncQuery = () => useQuery({ queryKey: ['bookingTnc'], queryFn: bookingService.getBookingTnc })

/** The running roadside service, in the shape of a booking. */
export const useEmergencyBookingQuery = () =>
  useQuery({ queryKey: ['emergencyBooking'], queryFn: bookingService.getEmergencyBooking })

export const useUpcomingBookingQuery = () =>
  useQuery({ queryKey: ['upcomingBooking'], queryFn: bookingService.getUpcomingBooking })

/** The workshop changes a booking at any time, so it is asked for whenever somebody looks. */
export function useBookingDetailQuery(
  id?: Id | null,
  callbacks?: Callbacks<Awaited<ReturnType<typeof bookingService.getBookingDetail>>>,
) {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: bookingQueryKeys.detail(id),
    queryFn: () => telling(bookingService.getBookingDetail(id as Id), callbacks),
    enabled: isLogin && Boolean(id),
    staleTime: 0,
    refetchOnMount: 'always',
    refetchOnWindowFocus: 'always',
  })
}

/** How far the service has come; the progress steps read it from the `booking` slice. */
export function useBookingDetailProcessQuery(id?: Id | null) {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: bookingQueryKeys.detailProcess(id),
    queryFn: async () => {
      try {
        const bookingDetailProcess = await bookingService.getBookingDetailProcess(id as Id)
        bookingAction.set({ bookingDetailProcess })
        return bookingDetailProcess
      } catch (failure) {
        bookingAction.set({ bookingDetailProcess: null })
        throw failure
      }
    },
    enabled: isLogin && Boolean(id),
  })
}

/** Changes the vouchers of a booking that exists. */
export const useUpdateSelectedBookingVoucherMutation = () =>
  useMutation({
    mutationFn: (update: BookingVoucherUpdate) => bookingService.updateBookingVoucher(update),
    // Screens ask for a booking by its number, and the update names its id.
    onSuccess: (_, { booking_id }) =>
      booking_id ? rodanaQueryClient.invalidateQueries({ queryKey: DETAIL }) : undefined,
  })
