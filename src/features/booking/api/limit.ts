import { blocking } from '@/data/blocking'
import { type Content, FETCH } from '@/data/fetch'

/** The backend refuses a second booking of a motorcycle, and more than the account may have. */
export const validate = blocking((engine_number: string = '') => FETCH.bookingValidate({}, { engine_number }))

/** Asks for more bookings at a time than the account may have. */
export const requestLimit = (body: Content<'bookingRequestLimit'>) => FETCH.bookingRequestLimit({}, body)
