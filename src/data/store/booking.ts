import type { MotorRecord } from '@/data/records/motor'
import { type FlowBag, slice } from './define'

export const TYPE = { SET_BOOKING: 'SET_BOOKING', RESET_BOOKING: 'RESET_BOOKING' } as const

/** The service booking in progress. */
export interface BookingState {
  categorySelected: FlowBag | null
  motorSelected: MotorRecord | null
  torveSelected: FlowBag | null
  mileage: number | string
  bookingType: { id: string; name: string; value: string; code: number }
  schedule: { time?: string | null; date?: string | null } | null
  category: FlowBag | null
  timeList: FlowBag[] | null
  homeService: FlowBag | null
  /** The backend's price calculation. */
  confirmation?: FlowBag | null
  // biome-ignore lint/suspicious/noExplicitAny: further keys exist from their first merge on
  [key: string]: any
}

export const initialBooking: BookingState = {
  categorySelected: null,
  motorSelected: null,
  torveSelected: null,
  mileage: 0,
  bookingType: { id: 'workshop', name: 'Bengkel', value: 'bengkel', code: 0 },
  schedule: { time: null, date: null },
  category: null,
  timeList: null,
  homeService: null,
}

export const bookingReducer = slice<BookingState>(initialBooking, {
  [TYPE.SET_BOOKING]: (state, { options }) => ({ ...state, ...options }),
  [TYPE.RESET_BOOKING]: () => ({ ...initialBooking }),
})
