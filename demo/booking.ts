import './bookingButtons'
import { claimHandlers } from './bookingClaims'
import { formHandlers } from './bookingForm'
import { orderHandlers } from './bookingOrder'
import { mapHandlers } from './maps'

export const bookingHandlers = { ...mapHandlers, ...formHandlers, ...orderHandlers, ...claimHandlers }
