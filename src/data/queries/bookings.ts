import { useMutation, useQuery } from '@tanstack/react-query'
import { askAnew, LIVE } from '@/data/queries/queryClient'
import type { Failure } from '@/data/records/reply'
import type { BookingVoucherUpdate } from '@/data/records/voucher'
import { bookingService } from '@/data/services/bookingService'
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

/** Lists of what is under way: asked for again when somebody comes back to them later than this. */
export const ACTIVITY_FRESH_TIME = 40_000

/** The running roadside service, in the shape of a booking. */
export function useEmergencyBookingQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({
    ...LIVE,
    queryKey: ['emergencyBooking'],
    queryFn: bookingService.getEmergencyBooking,
    enabled: isLogin,
    staleTime: ACTIVITY_FRESH_TIME,
  })
}

/** Nobody has booked anything: the backend calls that a failure. */
const isNone = (error: unknown) => /booking.not.found/i.test(String((error as Failure | null)?.msg))

/** The bookings that are not over yet. */
export function useUpcomingBookingQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({
    ...LIVE,
    queryKey: ['upcomingBooking'],
    queryFn: () =>
      bookingService.getUpcomingBooking().catch((error) => {
        if (isNone(error)) return []
        throw error
      }),
    enabled: isLogin,
    staleTime: ACTIVITY_FRESH_TIME,
  })
}

/** The workshop changes a booking at any time, so it is asked for whenever somebody looks. */
export function useBookingDetailQuery(
  id?: Id | null,
  callbacks?: Callbacks<Awaited<ReturnType<typeof bookingService.getBookingDetail>>>,
) {
  const { isLogin } = useAuthRedux()
  return useQuery({
    ...LIVE,
    queryKey: bookingQueryKeys.detail(id),
    queryFn: () => telling(bookingService.getBookingDetail(id as Id), callbacks),
    enabled: isLogin && Boolean(id),
    staleTime: 0,
    refetchOnMount: 'always',
    refetchOnWindowFocus: 'always',
  })
}

/** How far the service has come. */
export function useBookingDetailProcessQuery(id?: Id | null) {
  const { isLogin } = useAuthRedux()
  return useQuery({
    ...LIVE,
    queryKey: bookingQueryKeys.detailProcess(id),
    queryFn: () => bookingService.getBookingDetailProcess(id as Id),
    enabled: isLogin && Boolean(id),
  })
}

/** Changes the vouchers of a booking that exists. */
export const useUpdateSelectedBookingVoucherMutation = () =>
  useMutation({
    mutationFn: (update: BookingVoucherUpdate) => bookingService.updateBookingVoucher(update),
    // Screens ask for a booking by its number, and the update names its id.
    onSuccess: (_, { booking_id }) => (booking_id ? askAnew(DETAIL) : undefined),
  })
