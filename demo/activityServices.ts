import type { activityEndpoints } from '@/data/endpoints/activity'
import type { bookingEndpoints } from '@/data/endpoints/booking'
import type { BookingRecord } from '@/data/records/booking'
import { BookingStatus, emergencyStatus } from '@/helpers/enums'
import { bookingRecord } from './bookingRecord'
import { type Booking, bookingsOf, ownBooking } from './bookingState'
import { handlers, refuse } from './define'
import { part, type State, state } from './state'

declare module './state' {
  interface State {
    /** Numbers of the bookings whose terms were accepted. */
    acceptedTerms: Set<string>
  }
}

part('acceptedTerms', () => new Set())

/** Still to come, under way, or done but not paid. */
const isUnderWay = ({ status, bill }: Booking) =>
  (status >= BookingStatus.BOOKED && status < BookingStatus.FINISHED) ||
  (status === BookingStatus.FINISHED && bill?.status === 'Pending')

const listed = (booking: Booking): BookingRecord & { payment_type?: string } => ({
  ...bookingRecord(booking),
  payment_type: (booking.dp?.status === 'Pending' ? booking.dp : booking.bill)?.method,
})

type Rescue = State['rescues'][number]

/** The mechanic's way as the app numbers it. */
const RESCUE_STEPS: Record<Rescue['status'], number> = {
  '--': emergencyStatus.BOOKING_CREATED,
  0: emergencyStatus.MECHANIC_ASSIGNED,
  1: emergencyStatus.MECHANIC_ASSIGNED,
  2: emergencyStatus.MECHANIC_CONFIRMED,
  3: emergencyStatus.MECHANIC_CHECK_IN,
  4: emergencyStatus.ON_PROGRESS,
}

const upcoming = handlers<typeof activityEndpoints>({
  getUpcomingBooking: ({ user }) => {
    const found = bookingsOf(user).filter(isUnderWay).reverse()
    if (!found.length) throw refuse('booking.not.found')
    return found.map(listed)
  },

  bookingAcceptTnC: ({ user, body }) => {
    state.acceptedTerms.add(ownBooking(user, body.booking_number).number)
    return null
  },
})

const rescue = handlers<Pick<typeof bookingEndpoints, 'getEmergencyBooking'>>({
  getEmergencyBooking: ({ user }) => {
    const running = state.rescues.find(({ person }) => person === user.id)
    if (!running) return null
    const { id, status, address, motor } = running
    return {
      service: { id, status: RESCUE_STEPS[status], date: new Date().toISOString() },
      user: { address },
      user_vehicle: { vehicle_number: state.motors.find((known) => known.id === motor)?.plate },
    }
  },
})

export const serviceListHandlers = { ...upcoming, ...rescue }
